#!/bin/sh
# Enciphers the sample table with openssl alone, as another program would: ./make-enciphered.sh
cd "$(dirname "$0")" || exit 1
password=$(printf %s 'Tq7%Lm2&Zx9!' | openssl dgst -sha256 -binary | od -An -tx1 | tr -d ' \n')
secret=$(openssl kdf -keylen 48 -kdfopt digest:SHA1 -kdfopt hexpass:"$password" -kdfopt hexsalt:5A17C3E9904B6DF2 \
    -kdfopt iter:1000 PBKDF2 | tr -d ':\n')
openssl enc -aes-256-cbc -K "$(printf %s "$secret" | cut -c1-64)" -iv "$(printf %s "$secret" | cut -c65-96)" \
    -in sample.json | openssl base64 -A >Data/WelcomeBack_Task.json

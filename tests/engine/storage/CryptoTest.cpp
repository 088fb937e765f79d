/*
 * Holds digests, key derivation, cipher and Base64 against fixed values, so that data made by
 * other tools stays readable. The cipher test chains them: a digest is stretched to 48 bytes, cut
 * into a 32 byte key and a 16 byte vector. Unreadable input gives no value, while a key of the
 * wrong length throws.
 */
#include "storage/Crypto.h"

TEST(Crypto, DigestsAndKeysMatchTheirStandards)
{
    EXPECT_EQ(Crypto::Hex(Crypto::Md5("abc")), "900150983cd24fb0d6963f7d28e17f72");
    EXPECT_EQ(Crypto::Hex(Crypto::Sha256("abc")), "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
    EXPECT_EQ(Crypto::Hex(Crypto::DeriveKey("password", "salt", 2, 20, Crypto::Digest::Sha1)),
              "ea6c014dc72d6f8ccd1ed92ace1d41f0d8de8957");
}

TEST(Crypto, ReadsWhatOtherToolsEnciphered)
{
    const std::string keys =
        Crypto::DeriveKey(Crypto::Sha256("secret"), "\1\2\3\4\5\6\7\x8", 1000, 48, Crypto::Digest::Sha1);
    const std::string key = keys.substr(0, 32), vector = keys.substr(32);
    const std::string cipher = Crypto::FromBase64("gqrxvIaMdLawJF4fAAYGcD2E0VXANRSnGTHDbIIANVU=").value();
    EXPECT_EQ(Crypto::Decrypt(cipher, key, vector), R"({"Gem":5,"Name":"é"})");
    EXPECT_EQ(Crypto::Encrypt(R"({"Gem":5,"Name":"é"})", key, vector), cipher);

    // 31 bytes are no whole number of blocks, and the first block alone deciphers to a text ending
    // in ':', which is no padding.
    EXPECT_FALSE(Crypto::Decrypt(cipher.substr(1), key, vector));
    EXPECT_FALSE(Crypto::Decrypt(cipher.substr(0, 16), key, vector));
    EXPECT_FALSE(Crypto::Decrypt("", key, vector));
    EXPECT_THROW(Crypto::Encrypt("text", "short", vector), std::invalid_argument);
}

TEST(Crypto, Base64TakesOnlyWholeTexts)
{
    // Lengths 0 to 4 cover both kinds of padding and none.
    for (const std::string bytes : {"", "a", "ab", "abc", "\xff\xfe\xfd\xfc"})
        EXPECT_EQ(Crypto::FromBase64(Crypto::ToBase64(bytes)), bytes);
    EXPECT_EQ(Crypto::ToBase64("ab"), "YWI=");
    EXPECT_EQ(Crypto::FromBase64("YW\r\nI=\n"), "ab");
    for (const auto* text : {"YWI", "YWI==", "Y===", "====", "YW=I", "YWI=YWI=", "{\"a\":1}", "YW-_"})
        EXPECT_FALSE(Crypto::FromBase64(text)) << text;
}

/*
 * Declares the one call that registers the effect components.
 */
#pragma once

void RegisterEffects();

using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Stone that casts spells, and how it sounds when it dies.</summary>
internal static class RaadInfantrySounds
{
    public static readonly Effect[] All =
    [
        // A chord like breath in glass: someone feels better now.
        new("raad-heal",
        [
            new(Sine, Pitch: 392, PitchTo: 523, Sweep: .5, Attack: .05, Hold: .15, Decay: .9, Bell: 1.5, BellRatio: 2, Gain: .9, Width: .6, Spread: 10),
            new(Sine, Pitch: 587, PitchTo: 784, At: .08, Sweep: .5, Attack: .05, Hold: .1, Decay: .8, Gain: .5, Width: .6, Spread: 10),
            new(Noise, Attack: .12, Decay: .6, BandPass: 1800, BandPassTo: 4200, Resonance: 1.2, Gain: .5, Width: .8),
            ..Ring(1046, .5, .25, Glass, at: .12, times: 3, every: .09, step: 4),
        ], Room: .35),

        // Air rushes in, then everything is on fire.
        new("raad-fire-ring",
        [
            new(Noise, Attack: .06, Decay: .9, LowPass: 3400, LowPassTo: 260, Gain: 1.6, Drive: 1.5, Width: .7),
            new(Sine, Pitch: 120, PitchTo: 34, Sweep: .3, Decay: .7, Gain: 1.5, Drive: 2),
            new(Dust, Pitch: 70, At: .15, Attack: .05, Decay: 1.1, BandPass: 1700, BandPassTo: 700, Resonance: 1.4, Gain: .9, Width: .8),
        ], Room: .2),

        // For two seconds it spins faster and faster.
        new("raad-vortex",
        [
            new(Saw, Pitch: 52, PitchTo: 150, Sweep: 2, Attack: .3, Hold: 1.4, Decay: .25, LowPass: 420, LowPassTo: 1800,
                Tremolo: .6, TremoloRate: 9, Gain: .9, Drive: 2, Voices: 2),
            new(Noise, Attack: .8, Hold: 1, Decay: .2, BandPass: 380, BandPassTo: 2100, Resonance: 2.2, Gain: .9, Width: .8),
            new(Dust, Pitch: 26, Attack: .4, Hold: 1.3, Decay: .3, BandPass: 900, Resonance: 2, Gain: .8, Width: .8),
        ], Room: .2),

        new("raad-crush",
        [
            new(Sine, Pitch: 140, PitchTo: 24, Sweep: .25, Decay: 1, Gain: 1.9, Drive: 2),
            new(Noise, Decay: .35, LowPass: 3600, LowPassTo: 180, Gain: 1.5, Drive: 1.5, Width: .5),
            ..Ring(170, .3, .6, Stone, at: .03, times: 5, every: .09, step: -2, fall: .8),
        ], Room: .25),

        // A stone plate that rings as it comes up.
        new("raad-shield-up",
        [
            new(Sine, Pitch: 165, PitchTo: 330, Sweep: .25, Attack: .02, Hold: .1, Decay: .7, Bell: 2, BellRatio: 1.5, Gain: 1, Width: .5, Spread: 14),
            new(Noise, Attack: .05, Decay: .35, BandPass: 900, BandPassTo: 2600, Resonance: 2, Gain: .6, Width: .6),
            ..Ring(440, .6, .3, Stone, at: .05),
        ], Room: .25),

        new("raad-shield-down",
        [
            ..Ring(880, .35, .5, Glass, times: 5, every: .05, step: -3, fall: .85),
            new(Sine, Pitch: 330, PitchTo: 90, Sweep: .3, Decay: .5, Gain: .9, Width: .4),
            new(Noise, Decay: .2, HighPass: 1400, LowPass: 7000, Gain: .7, Width: .7),
        ], Room: .25),

        // Boulders that move into place.
        new("raad-stones",
        [
            ..Ring(120, .14, .9, Stone, times: 7, every: .11, step: 1, hurry: .85),
            new(Noise, Decay: .08, LowPass: 1800, LowPassTo: 300, Gain: 1.3, Times: 7, Every: .11, Hurry: .85, Width: .5),
            new(Sine, Pitch: 60, PitchTo: 44, At: .62, Sweep: .2, Decay: .5, Gain: 1.6, Drive: 2),
        ], Room: .2),

        // The ground opens under someone.
        new("raad-spikes",
        [
            new(Noise, Decay: .18, LowPass: 2800, LowPassTo: 260, Gain: 1.5, Width: .4),
            new(Sine, Pitch: 110, PitchTo: 40, Sweep: .12, Decay: .35, Gain: 1.6, Drive: 2),
            ..Ring(240, .12, .6, Stone, times: 4, every: .035, step: 2),
        ], Room: .12, Takes: 2),
    ];
}

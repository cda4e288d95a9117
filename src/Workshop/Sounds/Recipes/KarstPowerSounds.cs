using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Everything that Karst throws and fires.</summary>
internal static class KarstPowerSounds
{
    public static readonly Effect[] All =
    [
        // The last half second of its fall. The landing is a separate sound.
        new("karst-power-falls",
        [
            new(Sine, Pitch: 620, PitchTo: 210, Sweep: .5, Attack: .12, Hold: .3, Decay: .08, Vibrato: 1.5, VibratoRate: 24, Gain: .6, Width: .3),
            new(Noise, Attack: .25, Hold: .2, Decay: .1, BandPass: 1900, BandPassTo: 500, Resonance: 1.6, Gain: 1, Width: .5),
        ], Takes: 2),

        // A bowl is in place, and something wakes up in it.
        new("karst-charge-armed",
        [
            new(Sine, Pitch: 110, PitchTo: 40, Sweep: .12, Decay: .3, Gain: 1.3),
            new(Noise, Decay: .09, LowPass: 2400, LowPassTo: 300, Gain: 1),
            .. Ring(330, .5, .5, Stone, at: .05),
        ], Room: .2, Takes: 2),

        new("karst-laser-warms",
        [
            new(Saw, Pitch: 82, PitchTo: 164, Sweep: 2.2, Attack: .5, Hold: 1.4, Decay: .4, BandPass: 500, BandPassTo: 1900, Resonance: 2.2, Tremolo: .5,
                TremoloRate: 14, Gain: .9, Voices: 2, Width: .5),
            new(Sine, Pitch: 41, PitchTo: 82, Sweep: 2.2, Attack: .4, Hold: 1.4, Decay: .4, Gain: 1),
        ], Room: .3),

        new("karst-laser-fires",
        [
            new(Noise, Decay: .07, HighPass: 1500, LowPass: 8000, Gain: .9),
            new(Saw, Pitch: 330, PitchTo: 58, Sweep: .9, Bend: 2, Hold: .5, Decay: .6, LowPass: 5200, LowPassTo: 500, Gain: 1.4, Voices: 3, Width: .6),
            new(Sine, Pitch: 110, PitchTo: 36, Sweep: .8, Hold: .4, Decay: .6, Gain: 1.4),
            new(Noise, Attack: .03, Hold: .5, Decay: .5, BandPass: 900, BandPassTo: 300, Resonance: .9, Gain: .9, Width: .7),
        ], Room: .35, Drive: 1.6),
    ];
}

using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The sounds of using the remains of machines.</summary>
internal static class WreckSounds
{
    public static readonly Effect[] All =
    [
        // Power flows in, joints snap into place, and it reports for duty.
        new("wreck-wake",
        [
            new(Saw, Pitch: 55, PitchTo: 220, Attack: .05, Hold: .1, Decay: .5, Bend: 1.6,
                LowPass: 500, LowPassTo: 2200, Gain: .8, Voices: 2, Spread: 18, Width: .4),
            new(Dust, Pitch: 110, Attack: .02, Decay: .5, BandPass: 1600, BandPassTo: 3000, Resonance: 1.5, Gain: .6, Width: .6),
            ..Ring(260, .1, .25, Plate, at: .12, times: 3, every: .12, step: 2),
            new(Sine, Pitch: 392, PitchTo: 784, Sweep: .12, At: .5, Attack: .01, Hold: .05, Decay: .3, Bell: 1.4, BellRatio: 2, Gain: .7),
        ], Room: .14, Drive: 1.2),
    ];
}

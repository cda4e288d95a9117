using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The Gaar: the ice that they throw, and their houses.</summary>
internal static class NativeSounds
{
    public static readonly Effect[] All =
    [
        // Snow bursts with a thud, and splinters fall.
        new("ice-ball-hit",
        [
            new(Noise, Decay: .09, BandPass: 1300, BandPassTo: 500, Resonance: .7, Gain: 1.6),
            new(Sine, Pitch: 190, PitchTo: 80, Sweep: .04, Decay: .12, Gain: .9),
            new(Dust, Pitch: 110, At: .02, Decay: .28, BandPass: 3400, BandPassTo: 1900, Resonance: 5, Gain: .7, Width: .6),
            ..Ring(980, .16, .3, Glass, at: .02, times: 3, every: .05, step: 3, fall: .7),
        ], Room: .08, Drive: 1.3, Takes: 3),

        // Poles crack one after the other, the roof comes down, and it burns.
        new("house-collapse",
        [
            new(Noise, Decay: .05, BandPass: 1500, BandPassTo: 700, Resonance: 1.5, Gain: 1.5, Times: 4, Every: .13, Disorder: .4),
            ..Ring(240, .08, .8, Bar, times: 4, every: .13, step: -2),
            new(Noise, At: .42, Attack: .03, Decay: .6, LowPass: 1500, LowPassTo: 150, Bend: 2, Gain: 1.7, Width: .5),
            new(Sine, Pitch: 95, PitchTo: 34, At: .45, Decay: .5, Gain: 1.2),
            new(Dust, Pitch: 45, At: .5, Attack: .1, Hold: .5, Decay: 1.2, BandPass: 1500, BandPassTo: 800, Resonance: 2, Gain: .8, Width: .8),
        ], Room: .16, Drive: 1.4),
    ];
}

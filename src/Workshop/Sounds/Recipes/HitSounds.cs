using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Impacts on different materials.</summary>
internal static class HitSounds
{
    public static readonly Effect[] All =
    [
        new("hit-flesh",
        [
            new(Noise, Decay: .1, LowPass: 900, LowPassTo: 180, Gain: 1.5),
            new(Sine, Pitch: 170, PitchTo: 58, Sweep: .05, Decay: .12, Gain: .7),
            new(Noise, At: .025, Attack: .012, Decay: .13, BandPass: 1000, BandPassTo: 330, Resonance: 4, Gain: 1.8),
            new(Noise, At: .07, Attack: .008, Decay: .07, BandPass: 760, BandPassTo: 420, Resonance: 5, Gain: 1.1),
        ], Room: .03, Drive: 1.3, Takes: 3),

        new("hit-metal",
        [
            ..Ring(390, .16, .5, Plate),
            ..Ring(1130, .2, .3, Plate),
            new(Noise, Decay: .03, LowPass: 5000, Gain: .9),
            new(Sine, Pitch: 240, PitchTo: 110, Sweep: .03, Decay: .08, Gain: .9),
        ], Room: .07, Drive: 1.2, Takes: 3),

        new("hit-stone",
        [
            ..Ring(760, .05, .8, Stone),
            new(Noise, Decay: .03, BandPass: 2000, Resonance: .8, Gain: 1.2),
            new(Sine, Pitch: 230, PitchTo: 120, Sweep: .02, Decay: .06, Gain: .6),
            new(Dust, Pitch: 110, At: .035, Attack: .01, Decay: .3, BandPass: 1700, BandPassTo: 900, Resonance: 3, Gain: .6, Width: .7),
        ], Room: .06, Drive: 2.2, Takes: 3),
    ];
}

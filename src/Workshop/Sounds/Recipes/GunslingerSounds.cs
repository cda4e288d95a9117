using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

internal static class GunslingerSounds
{
    public static readonly Effect[] All =
    [
        new("hero-gunslinger-shot",
        [
            ..Shot(1.25, .95),
            ..Ring(1450, .12, .1, Bar), // the hammer
        ], Room: .1, Drive: 1.6, Takes: 3),

        new("hero-gunslinger-strong-shot",
        [
            ..Shot(2.3, 1),
            new(Sine, Pitch: 130, PitchTo: 36, Sweep: .16, Bend: 2, Decay: .34, Gain: 1.5),
            new(Saw, Pitch: 420, PitchTo: 90, Sweep: .12, Decay: .18, LowPass: 2200, Drive: 3, Gain: .5),
        ], Room: .2, Drive: 1.8, Echo: .14, Takes: 2),

        new("hero-gunslinger-bottle",
        [
            ..Ring(1180, .22, .5, Glass, times: 4, every: .035, step: 3, fall: .8),
            new(Dust, Pitch: 160, Decay: .3, BandPass: 4200, Resonance: 2, Gain: .9, Width: .6),
            new(Noise, At: .05, Attack: .05, Decay: .8, LowPass: 2600, LowPassTo: 260, Gain: 1.6, Width: .5),
            new(Sine, Pitch: 120, PitchTo: 38, At: .05, Decay: .35, Gain: 1.2),
            new(Dust, Pitch: 34, At: .2, Attack: .1, Decay: .9, BandPass: 1200, Resonance: 1.2, Gain: .6, Width: .8),
        ], Room: .15),
    ];
}

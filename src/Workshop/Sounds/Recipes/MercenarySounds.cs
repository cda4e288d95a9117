using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The mercenary vanishes, shoots from the hip and plants his bombs.</summary>
internal static class MercenarySounds
{
    public static readonly Effect[] All =
    [
        new("hero-mercenary-vanish",
        [
            new(Noise, Attack: .2, Decay: .35, BandPass: 3200, BandPassTo: 420, Resonance: 2.4, Gain: .9, Width: .6),
            new(Sine, Pitch: 980, PitchTo: 240, Sweep: .4, Attack: .03, Decay: .5, Bell: 1.6, BellRatio: 2.5, Gain: .6, Width: .5, Spread: 12),
            new(Sine, Pitch: 130, PitchTo: 52, At: .2, Decay: .4, Gain: 1.1),
        ], Room: .25),

        new("hero-mercenary-burst",
        [
            ..Shot(1.1, .9, 2, .1),
        ], Room: .08, Drive: 1.7, Takes: 3),

        new("hero-mercenary-arming",
        [
            ..Ring(900, .08, .5, Plate),
            new(Sine, Pitch: 880, Decay: .07, Gain: .7, At: .25, Times: 11, Every: .28, Hurry: .87, Step: .35),
            new(Saw, Pitch: 70, PitchTo: 190, Sweep: 1.8, Attack: .3, Hold: 1.3, Decay: .2, LowPass: 700, Gain: .25, Voices: 2, Width: .3),
        ]),

        new("hero-mercenary-armed",
        [
            new(Sine, Pitch: 1320, Decay: .1, Gain: .8, Times: 2, Every: .12, Step: 5),
            new(Noise, Decay: .03, BandPass: 2600, Gain: .8),
            new(Sine, Pitch: 190, PitchTo: 90, Decay: .12, Gain: .9),
        ]),

        new("hero-mercenary-blast",
        [
            ..Blast(1.7), ..Clods(1.4),
            new(Saw, Pitch: 210, PitchTo: 45, Sweep: .18, Decay: .3, LowPass: 1500, Drive: 3, Gain: .6),
        ], Room: .22, Drive: 2),
    ];
}

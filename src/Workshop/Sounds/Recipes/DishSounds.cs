using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The dish that calls for help.</summary>
internal static class DishSounds
{
    public static readonly Effect[] All =
    [
        // Teeth on a tank.
        new("refinery-bitten",
        [
            new(Noise, Decay: .04, HighPass: 900, LowPass: 5200, Gain: .8),
            .. Ring(190, .5, .6, Plate),
            new(Dust, Pitch: 80, At: .03, Decay: .25, BandPass: 2100, BandPassTo: 900, Resonance: 1.6, Gain: .5, Width: .5),
        ], Room: .1, Drive: 1.1, Takes: 2),

        // A motor takes up the load, and three notes say that all is well.
        new("dish-turns",
        [
            new(Saw, Pitch: 46, PitchTo: 118, Sweep: 1, Attack: .08, Hold: .7, Decay: .5, BandPass: 480, BandPassTo: 1150, Resonance: 1.5, Gain: .8,
                Voices: 2, Width: .4),
            new(Noise, Attack: .2, Hold: .5, Decay: .5, BandPass: 800, BandPassTo: 1900, Resonance: 1.2, Gain: .3, Width: .5),
            .. Ring(140, .4, .5, Plate, at: 1.1),
            new(Sine, Pitch: 523, At: 1.15, Attack: .004, Decay: .7, Bell: 1.4, BellRatio: 2, Gain: .7, Times: 3, Every: .13, Step: 4),
        ], Room: .18),

        // One ping after another, and no answer yet.
        new("dish-searches",
        [
            new(Sine, Pitch: 98, Decay: 0, Tremolo: .3, TremoloRate: 1, Gain: .35),
            new(Sine, Pitch: 880, Attack: .004, Decay: 1.1, Bell: .8, BellRatio: 2, Gain: .8, Times: 2, Every: 2, Width: .3),
            new(Sine, Pitch: 880, At: .35, Attack: .01, Decay: .8, Gain: .22, Times: 2, Every: 2, Pan: .5),
        ], Loop: 4, Room: .2),
    ];
}

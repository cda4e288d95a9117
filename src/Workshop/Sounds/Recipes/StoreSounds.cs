using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Cards and coins in the store.</summary>
internal static class StoreSounds
{
    public static readonly Effect[] All =
    [
        // Coins fall into a drawer, which closes.
        new("store-buy",
        [
            ..Ring(1180, .25, .45, Bar, times: 3, every: .06, step: 2, fall: .9),
            new(Noise, At: .2, Decay: .05, LowPass: 1500, Gain: 1),
            new(Sine, Pitch: 190, PitchTo: 110, At: .2, Sweep: .04, Decay: .12, Gain: 1.1),
            ..Ring(1570, .4, .35, Glass, at: .26),
        ], Room: .1),

        new("card-take",
        [
            new(Noise, Attack: .01, Decay: .06, BandPass: 900, BandPassTo: 2600, Resonance: 1.1, Gain: 1),
            new(Triangle, Pitch: 330, PitchTo: 494, Sweep: .05, Attack: .003, Decay: .1, Gain: .7),
        ], Room: .03),

        new("card-back",
        [
            new(Noise, Attack: .01, Decay: .07, BandPass: 2200, BandPassTo: 700, Resonance: 1.1, Gain: 1),
            new(Triangle, Pitch: 440, PitchTo: 294, Sweep: .05, Attack: .003, Decay: .12, Gain: .7),
        ], Room: .03),

        // It snaps into its slot, and a lamp turns on.
        new("card-fits",
        [
            new(Noise, Decay: .02, LowPass: 3000, Gain: 1),
            new(Sine, Pitch: 240, PitchTo: 120, Sweep: .03, Decay: .1, Gain: 1.1),
            new(Triangle, Pitch: 523, At: .05, Attack: .002, Decay: .16, Gain: .6),
            new(Triangle, Pitch: 784, At: .11, Attack: .002, Decay: .22, Gain: .5),
        ], Room: .08),

        // The slot accepts it, but finds nothing on it.
        new("card-empty",
        [
            new(Noise, Decay: .02, LowPass: 2000, Gain: .9),
            new(Sine, Pitch: 200, PitchTo: 100, Sweep: .03, Decay: .1, Gain: 1),
            new(Triangle, Pitch: 311, At: .06, Attack: .003, Decay: .14, Gain: .7),
            new(Triangle, Pitch: 220, At: .16, Attack: .003, Decay: .24, Gain: .7),
        ], Room: .08),
    ];
}

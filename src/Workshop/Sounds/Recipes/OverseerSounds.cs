using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>A heavy machine with jets.</summary>
internal static class OverseerSounds
{
    public static readonly Effect[] All =
    [
        // The jets fire, then it climbs away.
        new("overseer-rise",
        [
            new(Noise, Attack: .12, Hold: .3, Decay: .8, LowPass: 500, LowPassTo: 2600, Drive: 2, Gain: 1.3, Width: .5),
            new(Saw, Pitch: 46, PitchTo: 120, Sweep: .8, Attack: .1, Hold: .2, Decay: .7, LowPass: 600, Drive: 3, Gain: .9, Voices: 2),
            new(Sine, Pitch: 180, PitchTo: 640, Sweep: .9, Attack: .15, Hold: .2, Decay: .6, Gain: .35, Width: .4, Spread: 14),
        ], Room: .15),

        new("overseer-landing",
        [
            new(Sine, Pitch: 110, PitchTo: 26, Sweep: .2, Decay: .8, Gain: 1.9, Drive: 2),
            new(Noise, Decay: .3, LowPass: 2600, LowPassTo: 160, Gain: 1.4, Width: .5),
            new(Dust, Pitch: 80, At: .08, Decay: .7, BandPass: 900, BandPassTo: 400, Resonance: 1.5, Gain: .8, Width: .8),
            ..Ring(210, .05, .5, Plate, times: 2, every: .12, step: -3),
        ], Room: .2),

        new("overseer-slam",
        [
            new(Sine, Pitch: 150, PitchTo: 44, Sweep: .1, Decay: .35, Gain: 1.6, Drive: 2),
            new(Noise, Decay: .16, LowPass: 3000, LowPassTo: 300, Gain: 1.2, Width: .4),
            ..Ring(260, .02, .3, Plate, times: 2, every: .07, step: -4),
        ], Room: .12, Takes: 2),

        // A clatter of tubes; each missile also has its own sound.
        new("overseer-salvo",
        [
            new(Noise, Decay: .07, BandPass: 1900, Resonance: 1.5, Gain: 1.1, Times: 6, Every: .13),
            new(Saw, Pitch: 170, PitchTo: 70, Sweep: .08, Decay: .1, LowPass: 1200, Drive: 2, Gain: .8, Times: 6, Every: .13),
            new(Sine, Pitch: 720, PitchTo: 980, Sweep: .1, Decay: .12, Gain: .4, Width: .4),
        ], Room: .12),

        new("overseer-gate",
        [
            new(Sine, Pitch: 140, PitchTo: 420, Sweep: .5, Attack: .1, Hold: .3, Decay: .7, Bell: 2, BellRatio: 1.5, Gain: .8, Width: .5, Spread: 12),
            new(Saw, Pitch: 70, Attack: .1, Hold: .5, Decay: .5, BandPass: 700, BandPassTo: 1500, Resonance: 2, Tremolo: .5, TremoloRate: 14, Gain: .7),
        ], Room: .3),

        // Two explosions: the fuel, then the reactor. Plates rain down.
        new("overseer-burst",
        [
            new(Noise, Decay: .5, LowPass: 4200, LowPassTo: 200, Gain: 1.6, Drive: 2, Width: .5),
            new(Sine, Pitch: 130, PitchTo: 24, Sweep: .3, Decay: 1.2, Gain: 1.8, Drive: 2),
            new(Noise, At: .16, Decay: .7, LowPass: 3000, LowPassTo: 140, Gain: 1.4, Width: .7),
            new(Saw, Pitch: 900, PitchTo: 60, At: .14, Sweep: .4, Decay: .5, BandPass: 1100, Resonance: 2, Gain: .6),
            ..Ring(330, .4, .4, Plate, times: 6, every: .13, step: -2),
        ], Room: .3, Drive: 1.3),
    ];
}

using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Salva's small missiles, and what she does with many of them together.</summary>
internal static class PowerGirlSounds
{
    public static readonly Effect[] All =
    [
        new("hero-power-girl-missile",
        [
            new(Noise, Attack: .003, Decay: .07, LowPass: 4200, LowPassTo: 900, Gain: 1),
            new(Noise, At: .02, Attack: .03, Decay: .34, BandPass: 800, BandPassTo: 3000, Resonance: 1.2, Gain: .9, Width: .5),
            new(Saw, Pitch: 170, PitchTo: 420, Sweep: .25, At: .01, Decay: .25, LowPass: 1400, Gain: .35),
        ], Room: .08, Drive: 1.2, Takes: 3),

        new("hero-power-girl-blast",
        [
            ..Burst(.5),
            new(Sine, Pitch: 880, PitchTo: 220, Sweep: .1, Decay: .12, Gain: .25),
        ], Room: .1, Drive: 1.7, Takes: 3),

        new("hero-power-girl-whirl",
        [
            new(Noise, Attack: .3, Hold: .9, Decay: .35, BandPass: 600, BandPassTo: 1500, Resonance: 2, Tremolo: .85, TremoloRate: 7.5, Gain: 1.1, Width: .6),
            new(Saw, Pitch: 110, PitchTo: 240, Sweep: .5, Attack: .2, Hold: .9, Decay: .3, LowPass: 1300, Tremolo: .5, TremoloRate: 7.5, Gain: .4, Voices: 2),
            new(Noise, At: .28, Attack: .003, Decay: .3, BandPass: 900, BandPassTo: 2600, Gain: .7, Times: 12, Every: .09, Disorder: .1, Width: .8),
        ], Room: .12),

        new("hero-power-girl-reach",
        [
            new(Sine, Pitch: 523, Decay: .22, Gain: .7, Times: 3, Every: .1, Step: 4, Bell: 1, BellRatio: 2),
            new(Sine, Pitch: 1046, At: .32, Decay: .6, Gain: .5, Bell: 1.2, BellRatio: 1.5, Width: .5, Spread: 8),
            new(Noise, Attack: .2, Decay: .3, BandPass: 1200, BandPassTo: 3600, Resonance: 2, Gain: .4, Width: .6),
        ], Room: .2),
    ];
}

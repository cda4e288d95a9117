using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Steel that sings as it spins, small ships that hiss, and a large one that hums in a minor chord.</summary>
internal static class ShatraSounds
{
    public static readonly Effect[] All =
    [
        new("hero-shatra-throw",
        [
            new(Noise, Attack: .03, Decay: .4, BandPass: 1700, BandPassTo: 900, Resonance: 2.5, Tremolo: .85, TremoloRate: 17, Gain: 1.1, Width: .5),
            .. Ring(1180, .45, .3, Bar),
            new(Sine, Pitch: 240, PitchTo: 110, Decay: .12, Gain: .9),
        ], Room: .12, Takes: 3),
        new("hero-shatra-glaive-hit",
        [
            .. Ring(890, .35, .5, Bar),
            new(Noise, Decay: .07, BandPass: 2600, BandPassTo: 900, Gain: 1.3),
            new(Sine, Pitch: 190, PitchTo: 62, Decay: .16, Gain: 1.2),
        ], Room: .1, Takes: 3),

        new("hero-shatra-flight",
        [
            new(Saw, Pitch: 190, PitchTo: 520, Sweep: .3, Attack: .12, Decay: .4, LowPass: 2200, Gain: .5, Voices: 2, Spread: 22, Width: .5),
            new(Noise, Attack: .16, Decay: .4, BandPass: 900, BandPassTo: 3200, Resonance: 2, Gain: .8, Width: .7),
        ], Room: .16, Takes: 3),
        new("hero-shatra-drone-shot",
        [
            new(Sine, Pitch: 1500, PitchTo: 280, Sweep: .09, Hold: .02, Decay: .13, Bell: 1.6, BellRatio: 1.5, Gain: .9),
            new(Noise, Decay: .04, HighPass: 1800, Gain: .5),
        ], Drive: 1.5, Takes: 3),
        new("hero-shatra-drone-blast",
        [
            .. Burst(.6),
            new(Sine, Pitch: 620, PitchTo: 120, Sweep: .2, Decay: .28, Bell: 2, BellRatio: 1.41, Gain: .6, Width: .4),
        ], Room: .12, Drive: 1.4, Takes: 3),

        new("hero-shatra-ship",
        [
            new(Saw, Pitch: 55, Decay: 0, LowPass: 420, Drive: 2, Gain: .8, Voices: 3, Spread: 14, Width: .6),
            new(Sine, Pitch: 131, Decay: 0, Tremolo: .4, TremoloRate: 2.5, Gain: .45, Width: .3),
            new(Sine, Pitch: 165, Decay: 0, Tremolo: .4, TremoloRate: 1.25, Gain: .3, Width: .5),
            new(Noise, Decay: 0, BandPass: 500, Resonance: 2, Tremolo: .5, TremoloRate: 5, Gain: .3, Width: .7),
        ], Loop: 1.6),
        new("hero-shatra-ship-beam",
        [
            new(Noise, Attack: .01, Decay: .5, BandPass: 3400, BandPassTo: 300, Resonance: 1.4, Gain: 1.2, Width: .7),
            new(Sine, Pitch: 110, PitchTo: 36, Sweep: .5, Decay: .9, Gain: 1.8),
            .. Ring(330, 1.1, .4, Glass, at: .12, times: 3, every: .14, step: 3),
        ], Room: .32, Drive: 1.3),
        new("hero-shatra-ship-out",
        [
            new(Saw, Pitch: 60, PitchTo: 480, Sweep: .5, Attack: .25, Decay: .3, LowPass: 1800, Gain: .8, Voices: 3, Spread: 18, Width: .6),
            new(Noise, Attack: .35, Decay: .35, BandPass: 500, BandPassTo: 4200, Resonance: 1.6, Gain: 1.2, Width: .8),
            new(Sine, Pitch: 150, PitchTo: 40, At: .4, Decay: .5, Gain: 1.4),
        ], Room: .3),

        new("hero-shatra-death",
        [
            new(Sine, Pitch: 220, PitchTo: 880, Sweep: .4, Attack: .3, Decay: .1, Bell: 2, BellRatio: 1.5, Gain: .6, Width: .5, Spread: 14),
            .. Burst(1.5).Select(static layer => layer with { At = layer.At + .42 }),
            .. Ring(294, 1, .5, Glass, at: .43),
        ], Room: .25, Drive: 1.6),
    ];
}

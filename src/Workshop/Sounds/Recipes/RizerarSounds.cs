using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>A large throat, rattling quills, humming energy, and table manners.</summary>
internal static class RizerarSounds
{
    public static readonly Effect[] All =
    [
        new("hero-rizerar-quills",
        [
            new(Noise, Decay: .1, BandPass: 1500, BandPassTo: 500, Resonance: 1.2, Gain: 1.6),
            new(Noise, At: .01, Decay: .05, HighPass: 2400, Gain: .6, Times: 5, Every: .022, Disorder: .4),
            new(Saw, Pitch: 140, PitchTo: 70, Decay: .16, BandPass: 700, Resonance: 1.5, Drive: 2, Gain: .9),
            .. Ring(1900, .05, .3, Stone, at: .05, times: 4, every: .03),
        ], Room: .08, Drive: 1.3, Takes: 3),

        new("hero-rizerar-breath",
        [
            new(Sine, Pitch: 180, PitchTo: 640, Sweep: .22, Attack: .16, Decay: .1, Bell: 2.2, BellRatio: 1.5, Gain: .5),
            new(Noise, At: .02, Attack: .16, Decay: .08, BandPass: 600, BandPassTo: 2400, Resonance: 2, Gain: .6),
            new(Sine, Pitch: 900, PitchTo: 90, Sweep: .2, At: .24, Decay: .34, Bell: 1.8, BellRatio: 1.41, Gain: 1.2),
            new(Noise, At: .24, Decay: .2, LowPass: 3800, LowPassTo: 400, Gain: 1, Width: .4),
        ], Room: .14, Drive: 1.3, Takes: 3),

        new("hero-rizerar-breath-hit",
        [
            .. Blast(.6),
            new(Sine, Pitch: 1300, PitchTo: 160, Sweep: .16, Decay: .28, Bell: 2.4, BellRatio: 1.41, Gain: .7, Width: .4),
            new(Dust, Pitch: 160, At: .04, Decay: .3, BandPass: 3200, Resonance: 1.5, Gain: .6, Width: .7),
        ], Room: .14, Drive: 1.3, Takes: 3),

        // Hardening skin: cracks from the tail up.
        new("hero-rizerar-to-bullets",
        [
            .. Ring(420, .12, .6, Stone, times: 8, every: .075, step: 1.5, fall: 1.03),
            new(Noise, Decay: .05, BandPass: 1900, Resonance: 1.5, Gain: .9, Times: 8, Every: .075, Disorder: .2),
            new(Sine, Pitch: 760, PitchTo: 90, Sweep: .5, Decay: .6, Bell: 1.5, BellRatio: 2, Gain: .5),
            new(Sine, Pitch: 120, PitchTo: 40, At: .5, Decay: .35, Gain: 1.4),
        ], Room: .2),

        new("hero-rizerar-to-energy",
        [
            new(Saw, Pitch: 55, PitchTo: 220, Sweep: .55, Attack: .3, Decay: .35, LowPass: 1800, Gain: .7, Voices: 3, Spread: 16, Width: .6),
            new(Dust, Pitch: 90, Attack: .3, Decay: .5, BandPass: 2800, Resonance: 1.4, Gain: .7, Width: .8),
            .. Ring(523, .8, .45, Glass, at: .5),
            new(Noise, At: .5, Decay: .4, BandPass: 3000, BandPassTo: 500, Resonance: 1.2, Gain: .9, Width: .6),
        ], Room: .26),

        Roar("hero-rizerar-bullets-taunt", 64, 96, 700),
        Roar("hero-rizerar-energy-taunt", 88, 176, 1200),

        // Crunch, crunch, gulp.
        new("hero-rizerar-eat",
        [
            .. Ring(1250, .06, .5, Glass, at: .5, times: 5, every: .125, step: -1.5),
            new(Noise, At: .5, Decay: .09, BandPass: 1300, BandPassTo: 600, Resonance: 1, Gain: 1.5, Times: 5, Every: .125, Disorder: .15),
            new(Sine, Pitch: 300, PitchTo: 80, Sweep: .14, At: 1.18, Attack: .02, Decay: .14, Gain: 1.6),
            new(Sine, Pitch: 95, PitchTo: 150, Sweep: .1, At: 1.32, Attack: .02, Decay: .12, Gain: 1),
            .. Ring(392, .7, .3, Glass, at: 1.3),
        ], Room: .1, Drive: 1.2),
        new("hero-rizerar-eat-taunt",
        [
            new(Saw, Pitch: 74, PitchTo: 92, Sweep: .2, Attack: .05, Hold: .16, Decay: .2, BandPass: 480, BandPassTo: 850,
                Resonance: 1.8, Drive: 2, Vibrato: 1.4, VibratoRate: 26, Gain: 1.2, Voices: 2),
            new(Sine, Pitch: 74, PitchTo: 92, Attack: .05, Hold: .16, Decay: .2, Gain: .7),
        ], Room: .1),

        new("hero-rizerar-spit",
        [
            new(Noise, Decay: .12, BandPass: 800, BandPassTo: 2200, Resonance: 1.5, Gain: 1.4),
            new(Saw, Pitch: 110, PitchTo: 210, Sweep: .1, Decay: .16, BandPass: 900, Resonance: 1.5, Drive: 2, Vibrato: 3, VibratoRate: 38, Gain: 1),
            new(Sine, Pitch: 260, PitchTo: 90, At: .05, Decay: .12, Gain: .9),
        ], Room: .08),
        new("hero-rizerar-splash",
        [
            new(Noise, Decay: .3, BandPass: 1100, BandPassTo: 300, Resonance: 1.2, Gain: 1.7, Width: .4),
            new(Sine, Pitch: 420, PitchTo: 120, Sweep: .07, At: .05, Decay: .08, Gain: .7, Times: 5, Every: .06, Disorder: .5, Fall: .8),
            new(Sine, Pitch: 150, PitchTo: 42, Decay: .3, Gain: 1.4),
        ], Room: .12, Drive: 1.2, Takes: 2),

        new("hero-rizerar-death",
        [
            new(Saw, Pitch: 110, PitchTo: 42, Sweep: .9, Attack: .04, Hold: .2, Decay: .7, BandPass: 800, BandPassTo: 260,
                Resonance: 1.2, Drive: 3, Vibrato: 1.5, VibratoRate: 17, Gain: 1.3, Voices: 2),
            new(Sine, Pitch: 80, PitchTo: 28, At: .62, Decay: .5, Gain: 1.8),
            new(Noise, At: .62, Decay: .3, LowPass: 1500, LowPassTo: 160, Gain: 1.3),
        ], Room: .2, Drive: 1.4),
    ];

    private static Effect Roar(string name, double from, double to, double throat) => new(name,
    [
        new(Saw, Pitch: from, PitchTo: to, Sweep: .3, At: .3, Attack: .07, Hold: .3, Decay: .45, BandPass: throat * .6, BandPassTo: throat,
            Resonance: 1.4, Drive: 3, Vibrato: 1.2, VibratoRate: 21, Gain: 1.3, Voices: 3, Width: .3),
        new(Noise, At: .3, Attack: .08, Hold: .3, Decay: .4, BandPass: throat * 1.6, Resonance: 1.4, Tremolo: .6, TremoloRate: 27, Gain: .6, Width: .5),
        new(Sine, Pitch: from, PitchTo: to, At: .3, Attack: .06, Hold: .3, Decay: .4, Gain: .8),
    ], Room: .22, Drive: 1.3);
}

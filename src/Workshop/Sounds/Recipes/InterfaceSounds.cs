using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Buttons, windows and rewards.</summary>
internal static class InterfaceSounds
{
    public static readonly Effect[] All =
    [
        new("coin",
        [
            ..Ring(985, .3, .5, Bar),
            ..Ring(1240, .4, .4, Bar, at: .055),
            new(Triangle, Pitch: 394, Decay: .2, Gain: 1),
            new(Sine, Pitch: 240, PitchTo: 180, Decay: .08, Gain: .8),
            new(Noise, Decay: .01, BandPass: 2000, Gain: .4),
        ], Room: .08),

        new("medal",
        [
            new(Sine, Pitch: 150, PitchTo: 60, Decay: .2, Gain: 1.4),
            new(Noise, Decay: .07, LowPass: 2600, LowPassTo: 500, Gain: 1),
            ..Ring(440, .8, .5, Plate, at: .01),
            ..Ring(880, .6, .16, Glass, at: .12, times: 4, every: .08, step: 4, fall: .85),
        ], Room: .25),

        new("experience-bar",
        [
            new(Sine, Pitch: 440, Decay: .05, Bell: 1, BellRatio: 2, Gain: .7, Times: 8, Every: .0625),
            new(Triangle, Pitch: 220, Decay: .05, Gain: .6, Times: 8, Every: .0625),
            new(Noise, Decay: 0, BandPass: 900, Gain: .05, Width: .6),
        ], Room: .04, Loop: .5),

        new("button-over",
        [
            new(Sine, Pitch: 620, Attack: .003, Decay: .07, Gain: .7, Bell: .5, BellRatio: 2),
            new(Sine, Pitch: 310, Attack: .003, Decay: .05, Gain: .4),
        ], Room: 0),

        new("button-press",
        [
            new(Noise, Decay: .014, LowPass: 3500, Gain: .7),
            new(Sine, Pitch: 300, PitchTo: 170, Sweep: .03, Decay: .08, Gain: .9),
            new(Triangle, Pitch: 494, At: .03, Attack: .002, Decay: .16, Gain: .5),
            new(Sine, Pitch: 740, At: .055, Attack: .002, Decay: .16, Bell: .8, BellRatio: 2, Gain: .35),
        ], Room: .05),

        new("button-refuse",
        [
            new(Noise, Decay: .012, BandPass: 1300, Gain: .6, Times: 2, Every: .11),
            new(Pulse, Pitch: 415, Attack: .003, Hold: .05, Decay: .08, LowPass: 1900, Gain: .8, Times: 2, Every: .11, Step: -3),
            new(Sine, Pitch: 208, Attack: .003, Hold: .05, Decay: .08, Gain: .5, Times: 2, Every: .11, Step: -3),
        ], Room: .04),

        new("window-open",
        [
            new(Noise, Attack: .06, Decay: .18, BandPass: 420, BandPassTo: 1900, Resonance: 1.2, Gain: 1, Width: .5),
            new(Triangle, Pitch: 165, PitchTo: 330, Sweep: .1, Attack: .01, Decay: .22, Gain: .8),
            new(Sine, Pitch: 660, At: .1, Decay: .2, Bell: .8, BellRatio: 2, Gain: .3),
        ], Room: .1),

        new("window-close",
        [
            new(Noise, Attack: .01, Decay: .2, BandPass: 1700, BandPassTo: 320, Resonance: 1.2, Gain: 1, Width: .5),
            new(Triangle, Pitch: 330, PitchTo: 150, Sweep: .1, Attack: .004, Decay: .18, Gain: .8),
            new(Noise, At: .1, Decay: .03, LowPass: 1600, Gain: .7),
        ], Room: .06),
    ];
}

using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Everything on the battlefield except fighting.</summary>
internal static class FieldSounds
{
    public static readonly Effect[] All =
    [
        new("capture-start",
        [
            new(Triangle, Pitch: 220, Attack: .006, Hold: .06, Decay: .3, Gain: 1, Times: 2, Every: .14, Step: 7, Width: .25),
            new(Sine, Pitch: 440, Attack: .006, Decay: .3, Bell: 1.2, BellRatio: 2, Gain: .5, Times: 2, Every: .14, Step: 7),
            new(Noise, Attack: .1, Decay: .3, BandPass: 500, BandPassTo: 1400, Gain: .25, Width: .6),
        ], Room: .16),

        new("capture-tick",
        [
            new(Sine, Pitch: 440, Attack: .002, Decay: .16, Bell: 1.2, BellRatio: 2, Gain: 1),
            new(Sine, Pitch: 660, At: .03, Attack: .002, Decay: .14, Bell: .8, BellRatio: 2, Gain: .5),
            new(Triangle, Pitch: 220, Decay: .12, Gain: .5),
        ], Room: .1),

        new("building",
        [
            ..Ring(360, .1, .5, Plate, times: 5, every: .24, fall: .97),
            new(Noise, Decay: .06, LowPass: 2400, LowPassTo: 500, Gain: 1, Times: 5, Every: .24, Disorder: .05),
            new(Sine, Pitch: 130, PitchTo: 70, Decay: .12, Gain: 1, Times: 5, Every: .24),
            new(Saw, Pitch: 120, PitchTo: 190, At: .12, Attack: .04, Hold: .7, Decay: .25,
                LowPass: 800, Gain: .25, Vibrato: .6, VibratoRate: 9, Voices: 2, Width: .5),
        ], Room: .1, Drive: 1.2),

        new("tower-ready",
        [
            new(Noise, Decay: .12, LowPass: 1800, LowPassTo: 300, Gain: 1),
            new(Sine, Pitch: 120, PitchTo: 55, Decay: .25, Gain: 1.2),
            ..Ring(262, .2, .3, Plate),
            new(Saw, Pitch: 131, At: .1, Attack: .04, Hold: .12, Decay: .6, LowPass: 3,
                LowPassTo: 9, Gain: .35, Times: 3, Every: .1, Step: 5, Voices: 2, Width: .5),
            new(Sine, Pitch: 523, At: .32, Decay: .6, Bell: 1, BellRatio: 2, Gain: .4),
        ], Room: .18),

        new("sold",
        [
            new(Saw, Pitch: 330, PitchTo: 110, Attack: .005, Decay: .35, LowPass: 1500, LowPassTo: 300, Gain: .5, Voices: 2, Width: .3),
            ..Ring(980, .2, .4, Bar, at: .2, times: 3, every: .06, step: 2),
            new(Noise, At: .02, Decay: .1, LowPass: 1600, Gain: .7),
            new(Sine, Pitch: 150, PitchTo: 60, Decay: .2, Gain: .8),
        ], Room: .1),

        new("energy-pickup",
        [
            new(Sine, Pitch: 330, PitchTo: 660, Sweep: .1, Attack: .004, Hold: .04, Decay: .3, Bell: 1.2, BellRatio: 2, Gain: .9, Width: .2, Spread: 8),
            new(Triangle, Pitch: 165, PitchTo: 330, Sweep: .1, Attack: .004, Decay: .25, Gain: .6),
            ..Ring(990, .25, .15, Glass, at: .08),
        ], Room: .14),

        new("power-ready",
        [
            new(Sine, Pitch: 392, Decay: .5, Bell: 1.4, BellRatio: 2, Gain: .8, Times: 2, Every: .12, Step: 7, Width: .2, Spread: 6),
            new(Triangle, Pitch: 196, Decay: .45, Gain: .6, Times: 2, Every: .12, Step: 7),
        ], Room: .22),

        new("power-cast",
        [
            new(Noise, Attack: .12, Decay: .35, Sweep: .14, BandPass: 350, BandPassTo: 2000, Resonance: 1.2, Gain: 1, Width: .6),
            new(Saw, Pitch: 98, PitchTo: 196, Attack: .1, Sweep: .14, Decay: .5, LowPass: 1800, LowPassTo: 500, Gain: .6, Voices: 3, Spread: 15, Width: .6),
            new(Sine, Pitch: 130, PitchTo: 40, At: .13, Decay: .5, Gain: 1.6),
            new(Noise, At: .13, Decay: .2, LowPass: 3000, LowPassTo: 300, Gain: .8),
        ], Room: .25, Drive: 1.3),

        // Again and again while the enemy is at the base, so it is short and soft.
        new("refinery-alarm",
        [
            new(Triangle, Pitch: 466, Attack: .012, Hold: .05, Decay: .16, LowPass: 1700, Gain: 1, Times: 2, Every: .13, Step: -4),
            new(Sine, Pitch: 932, Attack: .012, Hold: .03, Decay: .12, Gain: .3, Times: 2, Every: .13, Step: -4),
        ], Room: .08),

        new("warning",
        [
            new(Saw, Pitch: 233, Attack: .01, Hold: .16, Decay: .2, LowPass: 5, LowPassTo: 3, Gain: .6, Times: 2, Every: .42, Voices: 2, Spread: 10, Width: .4),
            new(Saw, Pitch: 311, At: .0, Attack: .01, Hold: .16, Decay: .2, LowPass: 4, Gain: .35, Times: 2, Every: .42, Voices: 2, Spread: 10, Width: .4),
            new(Triangle, Pitch: 117, Attack: .01, Hold: .16, Decay: .2, Gain: .8, Times: 2, Every: .42),
        ], Room: .16),
    ];
}

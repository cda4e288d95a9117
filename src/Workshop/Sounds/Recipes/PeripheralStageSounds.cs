using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Everything that lurks or wakes up on the machines' planet.</summary>
internal static class PeripheralStageSounds
{
    public static readonly Effect[] All =
    [
        // Two safe doors, and someone was between them.
        new("trap-press",
        [
            .. Crack(1.2),
            .. Ring(128, .9, 1.1, Plate),
            new(Noise, Decay: .3, LowPass: 3200, LowPassTo: 240, Gain: 2),
            new(Sine, Pitch: 120, PitchTo: 38, Sweep: .12, Decay: .5, Gain: 1),
            new(Noise, At: .12, Attack: .03, Decay: .7, HighPass: 2400, LowPass: 9000, LowPassTo: 4000, Gain: .6, Width: .7), // steam
        ], Room: .2, Drive: 1.4, Takes: 2),

        // A stove as long as a street.
        new("trap-fire",
        [
            new(Noise, Decay: .08, BandPass: 1800, Gain: 1.4, Times: 3, Every: .07, Disorder: .6),
            new(Noise, At: .1, Attack: .15, Hold: 1.9, Decay: .9, BandPass: 700, BandPassTo: 1500, Sweep: .6, Resonance: .6, Tremolo: .35, TremoloRate: 13,
                Gain: 2, Width: .7),
            new(Noise, At: .1, Attack: .2, Hold: 1.8, Decay: .9, LowPass: 300, Gain: 1, Width: .4),
            new(Dust, Pitch: 60, At: .2, Attack: .1, Hold: 1.8, Decay: .8, BandPass: 3200, Resonance: 1.2, Gain: 1, Width: .9),
        ], Room: .15, Drive: 1.3),

        new("barrier-on",
        [
            new(Saw, Pitch: 110, PitchTo: 440, Sweep: .18, Attack: .01, Hold: .12, Decay: .3, BandPass: 1100, BandPassTo: 2600, Resonance: 1, Gain: 1.2,
                Voices: 2, Spread: 20, Width: .4),
            new(Dust, Pitch: 240, Decay: .35, BandPass: 3200, Resonance: 1, Gain: 1, Width: .7),
            new(Sine, Pitch: 880, At: .16, Decay: .25, Bell: 1.4, BellRatio: 1.5, Gain: .5),
        ], Room: .12, Drive: 1.2),

        new("barrier-off",
        [
            new(Saw, Pitch: 440, PitchTo: 82, Sweep: .3, Attack: .004, Decay: .4, BandPass: 2200, BandPassTo: 500, Resonance: 1, Gain: 1.2, Voices: 2,
                Spread: 20, Width: .4),
            new(Noise, Decay: .03, HighPass: 2600, Gain: .8, Times: 3, Every: .07, Disorder: .8, Width: .6),
        ], Room: .12),

        new("barrier-hit",
        [
            new(Noise, Decay: .2, BandPass: 3400, Resonance: .9, Tremolo: .9, TremoloRate: 83, Gain: 1.1, Width: .5),
            new(Saw, Pitch: 96, Decay: .24, BandPass: 1200, Drive: 4, Tremolo: .9, TremoloRate: 54, Gain: 1.2),
        ], Room: .06, Drive: 2.4, Takes: 3),

        // Your call will be answered.
        new("processor",
        [
            .. Ring(220, .3, .6, Plate),
            new(Saw, Pitch: 65, PitchTo: 131, Sweep: .9, Attack: .1, Hold: .5, Decay: .7, LowPass: 1600, Gain: .9, Voices: 2, Width: .4),
            new(Sine, Pitch: 392, At: .3, Attack: .01, Hold: .08, Decay: .25, Bell: .8, BellRatio: 2, Gain: .7, Times: 4, Every: .17, Step: 4, Width: .3),
            new(Sine, Pitch: 1568, At: 1, Decay: .9, Bell: 1, BellRatio: 2, Gain: .4),
        ], Room: .22),

        // Eight fingers in a hurry.
        new("typing",
        [
            new(Noise, Decay: .035, BandPass: 2900, Resonance: 1, Gain: 1.2, Times: 14, Every: .11, Disorder: .6, Width: .3),
            new(Sine, Pitch: 420, Decay: .05, Gain: .5, Times: 14, Every: .11, Disorder: .6),
            new(Noise, At: 1.4, Decay: .05, BandPass: 1700, Resonance: 1, Gain: 1.2),
        ], Room: .04, Drive: 1.8, Loop: 1.6),

        new("processor-spark",
        [
            new(Noise, Decay: .1, BandPass: 4600, Resonance: 1, Gain: 1.2, Times: 3, Every: .07, Fall: .8, Disorder: .7, Width: .5),
            new(Saw, Pitch: 124, Decay: .14, BandPass: 1800, Drive: 3, Tremolo: .8, TremoloRate: 71, Gain: 1),
        ], Room: .08, Drive: 2.4, Takes: 3),

        // A whole planet's power leaves through one cabinet.
        new("processor-shockwave",
        [
            .. Burst(2.2),
            new(Saw, Pitch: 880, PitchTo: 41, Sweep: 1.6, Bend: 2, Decay: 1.8, BandPass: 1900, BandPassTo: 260, Resonance: 1.2, Gain: 1, Voices: 2, Width: .6),
        ], Room: .35, Drive: 1.2),

        // It rises out of the water, which runs off it.
        new("tentacle-appear",
        [
            new(Noise, Attack: .02, Decay: .8, BandPass: 900, BandPassTo: 2400, Resonance: .8, Gain: 1.8, Width: .7),
            new(Saw, Pitch: 62, PitchTo: 150, Sweep: .5, Attack: .08, Decay: .6, BandPass: 520, BandPassTo: 1000, Resonance: 1.8, Vibrato: 3, VibratoRate: 14,
                Gain: 1.2),
            new(Sine, Pitch: 700, PitchTo: 1300, At: .4, Sweep: .03, Attack: .003, Decay: .05, Gain: .7, Times: 10, Every: .07, Fall: .93, Disorder: .95,
                Width: .9),
        ], Room: .2, Drive: 1.2),

        new("tentacle-hide",
        [
            new(Noise, Attack: .06, Decay: .7, BandPass: 2200, BandPassTo: 420, Resonance: .9, Gain: 1.7, Width: .7),
            new(Sine, Pitch: 240, PitchTo: 70, Sweep: .4, Attack: .03, Decay: .5, Bell: .8, BellRatio: .5, Gain: 1),
            new(Sine, Pitch: 300, PitchTo: 620, At: .5, Sweep: .06, Attack: .005, Decay: .09, Gain: .8, Times: 5, Every: .11, Step: -1.5,
                Disorder: .7, Width: .5),
        ], Room: .2),

        // Something breathes down there.
        new("tentacle-bubbles",
        [
            new(Sine, Pitch: 260, PitchTo: 560, Sweep: .06, Attack: .005, Decay: .09, Gain: 1, Times: 9, Every: .12, Step: .8, Disorder: .9, Width: .6),
            new(Sine, Pitch: 520, PitchTo: 1100, At: .05, Sweep: .04, Attack: .004, Decay: .05, Gain: .6, Times: 12, Every: .09, Disorder: .95, Width: .9),
        ], Room: .1),

        // As big as a house, and full of glass.
        new("eye-burst",
        [
            .. Crack(1.6), .. Blast(2.4),
            .. Ring(920, .8, .7, Glass, at: .1, times: 9, every: .08, step: -1.4, fall: .92, hurry: 1.12),
            .. Scrap(2.2),
        ], Room: .3, Drive: 1.3),

        new("battery-teleport",
        [
            new(Saw, Pitch: 220, PitchTo: 1320, Sweep: .3, Attack: .02, Decay: .35, BandPass: 1600, BandPassTo: 4200, Resonance: 1.2, Gain: .9, Width: .5),
            new(Sine, Pitch: 196, PitchTo: 98, At: .28, Decay: .5, Bell: 1.2, BellRatio: 2, Gain: 1),
            new(Dust, Pitch: 160, At: .28, Decay: .5, BandPass: 3000, Gain: .8, Width: .8),
        ], Room: .18),

        // The thinkers behind glass, and their release.
        new("jar-moves",
        [
            new(Saw, Pitch: 98, PitchTo: 147, Sweep: .6, Attack: .08, Hold: .4, Decay: .3, BandPass: 700, Resonance: 1.2, Gain: 1, Width: .3),
            new(Sine, Pitch: 320, PitchTo: 480, At: .2, Sweep: .05, Attack: .004, Decay: .08, Gain: .6, Times: 5, Every: .13, Disorder: .8, Width: .5),
            .. Ring(1180, .3, .3, Glass, at: .75),
        ], Room: .16),

        new("jar-breaks",
        [
            new(Noise, Decay: .05, HighPass: 2400, Gain: 1.8),
            .. Ring(1450, .5, .8, Glass, times: 8, every: .05, step: -1.6, fall: .9, hurry: 1.15),
            new(Noise, At: .05, Attack: .02, Decay: .6, BandPass: 1500, BandPassTo: 500, Resonance: .9, Gain: 1.5, Width: .6),
            new(Sine, Pitch: 620, PitchTo: 1150, At: .25, Sweep: .03, Attack: .003, Decay: .05, Gain: .6, Times: 7, Every: .07, Disorder: .95, Width: .9),
        ], Room: .2, Drive: 1.2, Takes: 2),
    ];
}

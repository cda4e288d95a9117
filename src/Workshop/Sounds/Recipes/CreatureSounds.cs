using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Insects, machines, stone giants and wild animals.</summary>
internal static class CreatureSounds
{
    public static readonly Effect[] All =
    [
        new("insect-shriek",
        [
            new(Saw, Pitch: 310, PitchTo: 560, Attack: .04, Hold: .2, Decay: .5, Bend: 2, BandPass: 1250,
                Resonance: 1.2, Vibrato: 3, VibratoRate: 33, Gain: 1.3, Voices: 2, Spread: 30, Width: .3),
            new(Saw, Pitch: 155, PitchTo: 250, Attack: .03, Hold: .2, Decay: .5, LowPass: 900, Vibrato: 4, VibratoRate: 27, Gain: .7),
            new(Noise, Attack: .05, Hold: .1, Decay: .5, BandPass: 1700, Resonance: 1.5, Tremolo: .7, TremoloRate: 33, Gain: .4, Width: .5),
        ], Room: .18, Drive: 1.4, Takes: 3),

        new("insect-death",
        [
            // The shell cracks, a last squeal, then its contents, and the legs keep moving for a while.
            new(Noise, Decay: .025, BandPass: 3600, BandPassTo: 1600, Resonance: 1, Gain: 2.2, Times: 2, Every: .035, Disorder: .5),
            new(Saw, Pitch: 760, PitchTo: 130, Attack: .008, Decay: .42, BandPass: 2900,
                BandPassTo: 800, Resonance: 1.3, Vibrato: 4, VibratoRate: 34, Gain: 1.4, Width: .2),
            new(Noise, At: .07, Decay: .2, BandPass: 1500, BandPassTo: 420, Resonance: 3.5, Gain: 1.5, Times: 2, Every: .11, Fall: .7, Disorder: .5),
            new(Sine, Pitch: 170, PitchTo: 60, At: .2, Decay: .14, Gain: .7),
            new(Noise, At: .3, Decay: .012, BandPass: 4200, Resonance: 1.5, Gain: 1.1, Times: 7, Every: .045, Hurry: 1.12, Fall: .88, Disorder: .8, Width: .6),
        ], Room: .07, Drive: 1.5, Takes: 3),

        new("machine-chirp",
        [
            new(Sine, Pitch: 520, PitchTo: 700, Sweep: .05, Attack: .004, Hold: .02,
                Decay: .1, Bell: 1.6, BellRatio: 2, Gain: .9, Times: 3, Every: .085, Step: 3.5),
            new(Pulse, Pitch: 130, Attack: .004, Hold: .02, Decay: .09, LowPass: 900, Gain: .35, Times: 3, Every: .085, Step: 3.5),
        ], Room: .09, Takes: 2),

        new("machine-alarm",
        [
            new(Pulse, Pitch: 392, Attack: .006, Hold: .13, Decay: .12, LowPass: 1700, Gain: .5, Times: 3, Every: .36),
            new(Pulse, Pitch: 294, At: .18, Attack: .006, Hold: .13, Decay: .12, LowPass: 1500, Gain: .55, Times: 3, Every: .36),
            new(Triangle, Pitch: 98, Attack: .01, Hold: 1, Decay: .25, Gain: .4),
            new(Noise, Decay: .02, BandPass: 1500, Gain: .3, Times: 6, Every: .18),
        ], Room: .16, Drive: 1.1),

        new("machine-death",
        [
            new(Saw, Pitch: 420, PitchTo: 38, Attack: .003, Decay: 1, Bend: 1.6, LowPass: 2600, LowPassTo: 200, Gain: 1, Voices: 2, Spread: 22, Width: .4),
            new(Dust, Pitch: 90, Decay: .6, BandPass: 2500, BandPassTo: 1100, Resonance: 1.5, Gain: .8, Width: .7),
            ..Ring(210, .3, .5, Plate, at: .42),
            new(Noise, At: .42, Decay: .16, LowPass: 1500, LowPassTo: 200, Gain: 1),
            new(Sine, Pitch: 110, PitchTo: 40, At: .42, Decay: .3, Gain: 1.1),
        ], Room: .12, Drive: 1.5, Takes: 2),

        new("giant-step",
        [
            new(Sine, Pitch: 88, PitchTo: 36, Sweep: .16, Bend: 2, Decay: .4, Gain: .9),
            new(Noise, Decay: .24, BandPass: 420, BandPassTo: 220, Resonance: .7, Gain: 2.6),
            new(Noise, Decay: .2, LowPass: 1600, LowPassTo: 160, Gain: 1.8),
            new(Dust, Pitch: 120, At: .04, Decay: .4, BandPass: 1000, BandPassTo: 500, Resonance: 2, Gain: .55, Width: .6),
            ..Ring(150, .1, .4, Stone),
        ], Room: .16, Drive: 1.5, Takes: 2),

        new("giant-crumble",
        [
            new(Noise, Attack: .01, Hold: .2, Decay: 1.3, LowPass: 800, LowPassTo: 120, Gain: 1, Width: .5),
            new(Dust, Pitch: 70, Hold: .2, Decay: 1.5, BandPass: 1100, BandPassTo: 350, Resonance: 1.8, Gain: 1.3, Width: .8),
            ..Ring(240, .09, .8, Stone, times: 9, every: .11, step: -1, fall: .93, hurry: 1.06),
            new(Sine, Pitch: 100, PitchTo: 38, Sweep: .1, Decay: .3, Gain: 1.2, Times: 4, Every: .27, Fall: .85, Disorder: .4),
        ], Room: .2, Drive: 1.6),

        new("wolf",
        [
            new(Saw, Pitch: 82, PitchTo: 104, Attack: .03, Hold: .18, Decay: .3, BandPass: 520,
                BandPassTo: 760, Resonance: 1.1, Vibrato: 3, VibratoRate: 24, Gain: 1.3),
            new(Noise, Attack: .03, Hold: .15, Decay: .3, BandPass: 1100, Resonance: 1.2, Tremolo: .8, TremoloRate: 24, Gain: .8),
            new(Saw, Pitch: 230, PitchTo: 115, At: .34, Attack: .006, Hold: .03, Decay: .2,
                BandPass: 820, BandPassTo: 430, Resonance: 1, Gain: 1.9, Vibrato: 1, VibratoRate: 40),
            new(Noise, At: .34, Decay: .14, BandPass: 1500, BandPassTo: 700, Gain: .7),
        ], Room: .1, Drive: 1.6, Takes: 2),
    ];
}

using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Breaking ice, snowballs as high as a house, which are heard long before they are seen, and the whale in the lake.</summary>
internal static class IceSounds
{
    public static readonly Effect[] All =
    [
        new("ice-block-breaks",
        [
            .. Crack(1.1),
            .. Ring(880, .5, .9, Glass, times: 5, every: .05, step: -1.3, fall: .9, hurry: 1.2),
            .. Ring(1480, .35, .6, Glass, at: .12, times: 7, every: .07, step: .8, fall: .88, hurry: 1.1),
            new(Dust, Pitch: 110, At: .1, Attack: .05, Decay: .8, BandPass: 4200, BandPassTo: 2200, Resonance: 1.4, Gain: 1.2, Width: .9),
        ], Room: .2, Drive: 1.2, Takes: 2),

        // Thunder that doesn't stop and comes closer.
        new("snowball-afar",
        [
            new(Noise, Attack: 1.1, Hold: .5, Decay: 1.6, LowPass: 240, LowPassTo: 460, Gain: 1.4, Tremolo: .45, TremoloRate: 4.4, Width: .5),
            new(Sine, Pitch: 46, PitchTo: 58, Sweep: 2, Attack: 1, Hold: .4, Decay: 1.4, Tremolo: .5, TremoloRate: 4.4, Gain: 1.1),
            new(Noise, At: .6, Attack: .02, Decay: .16, BandPass: 420, BandPassTo: 220, Resonance: 1.4, Gain: 1.5, Width: .6,
                Times: 9, Every: .24, Step: .5, Fall: 1.04, Disorder: .3),
        ], Room: .5, Drive: 1.2, Takes: 2),

        // It leaves the ground: a last crunch, then wind.
        new("snowball-near",
        [
            new(Dust, Pitch: 160, Attack: .02, Hold: .3, Decay: .6, BandPass: 1700, BandPassTo: 800, Resonance: 1.4, Gain: 2.2, Width: .8),
            new(Noise, Decay: .1, BandPass: 700, BandPassTo: 300, Resonance: 1.4, Gain: 1.8, Times: 5, Every: .09, Disorder: .5, Width: .5),
            new(Noise, At: .35, Attack: .3, Decay: .9, BandPass: 520, BandPassTo: 1300, Resonance: 1.6, Gain: 1.4, Width: .6),
            new(Sine, Pitch: 70, PitchTo: 44, Sweep: .6, Decay: .6, Gain: 1),
        ], Room: .2, Drive: 1.2, Takes: 2),

        new("snowball-lands",
        [
            .. Crack(1.5),
            new(Noise, Decay: .7, LowPass: 2600, LowPassTo: 140, Bend: 2, Gain: 2.4, Drive: 1.2, Width: .5),
            new(Sine, Pitch: 105, PitchTo: 27, Sweep: .3, Bend: 2, Decay: .8, Gain: 1.1),
            new(Dust, Pitch: 170, At: .12, Attack: .08, Decay: 1.2, BandPass: 2400, BandPassTo: 900, Resonance: 1.2, Gain: 1.6, Width: .9),
            .. Ring(980, .3, .35, Glass, at: .15, times: 5, every: .09, step: .9, fall: .85, hurry: 1.1),
        ], Room: .25, Drive: 1.4, Takes: 2),

        // A question, and a longer answer.
        new("whale-sings",
        [
            new(Triangle, Pitch: 196, PitchTo: 392, Sweep: .9, Attack: .2, Hold: .6, Decay: .7, LowPass: 1500, Vibrato: .25, VibratoRate: 4,
                VibratoAfter: .5, Gain: 1.4),
            new(Triangle, Pitch: 440, PitchTo: 147, Sweep: 1.7, Bend: .7, At: 1.1, Attack: .25, Hold: 1, Decay: 1.3, LowPass: 1300, Vibrato: .35,
                VibratoRate: 4.6, VibratoAfter: .4, Gain: 1.5),
            new(Sine, Pitch: 98, PitchTo: 131, Sweep: 1.4, Attack: .4, Hold: 1.4, Decay: 1.6, Gain: .8),
        ], Room: .7),

        new("whale-dives",
        [
            new(Sine, Pitch: 120, PitchTo: 34, Sweep: .3, Bend: 2, Decay: .7, Gain: 1.2),
            new(Noise, Decay: .9, LowPass: 5200, LowPassTo: 420, Bend: 1.6, Gain: 2.2, Drive: 1, Width: .6),
            new(Dust, Pitch: 190, At: .25, Attack: .15, Decay: 1.4, BandPass: 3400, BandPassTo: 1500, Resonance: 1.2, Gain: 1.6, Width: .9),
        ], Room: .3, Drive: 1.1),

        new("whale-blows",
        [
            new(Noise, Attack: .04, Hold: .25, Decay: .7, BandPass: 1900, BandPassTo: 900, Resonance: .8, Gain: 1.8, Width: .4),
            new(Sine, Pitch: 150, PitchTo: 110, Sweep: .4, Attack: .05, Decay: .5, Gain: .6),
        ], Room: .4),
    ];
}

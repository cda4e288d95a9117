using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>A coughing gun, ropes, whistles for the pets, and a sheep.</summary>
internal static class SparasSounds
{
    public static readonly Effect[] All =
    [
        new("hero-sparas-shot",
        [
            new(Sine, Pitch: 210, PitchTo: 58, Sweep: .09, Decay: .26, Gain: 1.9),
            new(Noise, Decay: .14, BandPass: 700, BandPassTo: 260, Resonance: 1.3, Gain: 1.7, Drive: 1),
            new(Dust, Pitch: 120, At: .03, Decay: .22, BandPass: 2400, Resonance: 2, Gain: .6, Width: .5),
        ], Room: .1, Drive: 1.4, Takes: 3),
        new("hero-sparas-scrap-hit",
        [
            .. Blast(.5), .. Scrap(.5),
        ], Room: .08, Drive: 1.4, Takes: 3),

        new("hero-sparas-net-on",
        [
            new(Noise, Decay: .16, BandPass: 1200, BandPassTo: 500, Resonance: 1, Gain: 1.1, Width: .5, Times: 3, Every: .07, Fall: .9),
            .. Ring(260, .14, .5, Plate, at: .12, times: 4, every: .045, step: -2),
            new(Saw, Pitch: 90, PitchTo: 70, At: .1, Attack: .05, Decay: .35, BandPass: 420, Resonance: 3, Tremolo: .8, TremoloRate: 19, Gain: .5),
        ], Room: .08, Takes: 2),
        new("hero-sparas-net-off",
        [
            new(Noise, Decay: .05, BandPass: 2200, Gain: 1.1, Times: 5, Every: .045, Step: 2, Disorder: .3),
            new(Sine, Pitch: 320, PitchTo: 140, Decay: .12, Gain: .8, Times: 2, Every: .09),
        ], Room: .06, Takes: 2),

        // He whistles for one of them, and clicks his tongue for the other.
        new("hero-sparas-call-dog",
        [
            new(Sine, Pitch: 1150, PitchTo: 1900, Sweep: .14, Attack: .02, Hold: .06, Decay: .08, Gain: .9, Times: 2, Every: .26),
            new(Noise, Attack: .02, Hold: .06, Decay: .08, BandPass: 2200, Resonance: 6, Gain: .4, Times: 2, Every: .26),
            new(Saw, Pitch: 118, PitchTo: 74, At: .55, Attack: .01, Decay: .2, LowPass: 900, Drive: 3, Gain: .8, Times: 2, Every: .2),
        ], Room: .12),
        new("hero-sparas-call-rat",
        [
            new(Noise, Decay: .02, BandPass: 1900, Resonance: 5, Gain: 1.5, Times: 4, Every: .1),
            new(Sine, Pitch: 1500, PitchTo: 2300, At: .45, Sweep: .06, Attack: .01, Decay: .07, Vibrato: 1, VibratoRate: 30, Gain: .7,
                Times: 3, Every: .1, Step: 1),
        ], Room: .12),
        new("hero-sparas-pet",
        [
            new(Noise, Attack: .04, Decay: .4, BandPass: 600, BandPassTo: 1700, Resonance: 1, Gain: 1.1, Width: .7),
            new(Sine, Pitch: 190, PitchTo: 420, Sweep: .2, Decay: .3, Bell: 1, BellRatio: 2, Gain: .7),
        ], Room: .14, Takes: 2),
        new("hero-sparas-spit",
        [
            new(Noise, Decay: .12, BandPass: 1000, BandPassTo: 2600, Resonance: 1.6, Gain: 1.2),
            new(Sine, Pitch: 160, PitchTo: 420, Sweep: .09, Decay: .12, Gain: 1.1),
        ], Takes: 3),

        new("hero-sparas-sheep",
        [
            new(Saw, Pitch: 330, PitchTo: 280, Attack: .04, Hold: .45, Decay: .2, BandPass: 1150, Resonance: 2.4, Tremolo: .75, TremoloRate: 9.5,
                Vibrato: .5, VibratoRate: 9.5, Gain: 1.5, Voices: 2, Spread: 8),
            new(Saw, Pitch: 330, PitchTo: 280, Attack: .04, Hold: .45, Decay: .2, BandPass: 2300, Resonance: 3, Tremolo: .75, TremoloRate: 9.5, Gain: .7),
            new(Sine, Pitch: 130, PitchTo: 55, Decay: .2, Gain: 1.2),
        ], Room: .14),
        new("hero-sparas-sheep-pop",
        [
            new(Sine, Pitch: 520, PitchTo: 130, Sweep: .06, Decay: .13, Gain: 1.4),
            .. Splat(.6),
        ], Room: .1, Drive: 1.3, Takes: 3),
    ];
}

using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The attack sounds of individual insects.</summary>
internal static class FellwrightSounds
{
    public static readonly Effect[] All =
    [
        new("leech-bite",
        [
            new(Saw, Pitch: 210, PitchTo: 520, Attack: .02, Decay: .3, BandPass: 700, BandPassTo: 2100, Resonance: 1.8, Vibrato: 4, VibratoRate: 28, Gain: 1.1),
            new(Sine, Pitch: 320, PitchTo: 1240, Sweep: .3, Attack: .03, Decay: .35, Bell: 1.6, BellRatio: 1.5, Gain: .6, Width: .4),
            new(Noise, Attack: .02, Decay: .2, BandPass: 1500, Resonance: 2, Gain: .5),
        ], Room: .12),

        // It swallows.
        new("leech-drink",
        [
            new(Sine, Pitch: 170, PitchTo: 330, Sweep: .16, Attack: .02, Decay: .2, Bell: 1.2, BellRatio: 1.5, Gain: .9, Times: 4, Every: .3),
            new(Noise, Attack: .02, Decay: .16, BandPass: 600, BandPassTo: 1500, Resonance: 3, Gain: .8, Times: 4, Every: .3),
            new(Sine, Pitch: 880, Attack: .3, Decay: 0, Vibrato: .4, VibratoRate: 10, Tremolo: .5, TremoloRate: 10, Gain: .16, Width: .6, Spread: 12),
        ], Loop: 1.2),

        // Stone cracks, then slabs tumble down, and something large breathes in.
        new("boulder-break",
        [
            .. Crack(1),
            new(Noise, Decay: .12, LowPass: 3600, LowPassTo: 500, Gain: 1.6),
            new(Sine, Pitch: 95, PitchTo: 34, Sweep: .2, Decay: .6, Gain: .7),
            new(Dust, Pitch: 60, At: .06, Decay: .9, BandPass: 900, BandPassTo: 300, Resonance: 2, Gain: 1, Width: .7),
            ..Ring(150, .1, .6, Stone, times: 5, every: .11, step: -2),
            new(Saw, Pitch: 52, PitchTo: 84, At: .45, Attack: .25, Decay: .6, BandPass: 420, Resonance: 2, Vibrato: 3, VibratoRate: 23, Gain: .8),
        ], Room: .2, Drive: 1.3, Takes: 2),

        new("larva-cry",
        [
            new(Saw, Pitch: 74, PitchTo: 128, Attack: .12, Decay: .9, BandPass: 520, BandPassTo: 900, Resonance: 2, Vibrato: 5, VibratoRate: 19, Gain: 1.2),
            new(Sine, Pitch: 210, PitchTo: 96, Sweep: .7, Attack: .1, Decay: .9, Bell: 1.8, BellRatio: 1.5, Gain: .7, Width: .5),
            new(Noise, Attack: .15, Decay: .7, BandPass: 700, Resonance: 2.4, Gain: .7),
        ], Room: .3, Drive: 1.4, Takes: 2),

        // Its last breath, and the weight of it.
        new("larva-death",
        [
            new(Saw, Pitch: 150, PitchTo: 42, Attack: .1, Decay: 1.5, BandPass: 900, BandPassTo: 260, Resonance: 2, Vibrato: 6, VibratoRate: 13, Gain: 1.3),
            new(Sine, Pitch: 320, PitchTo: 60, Sweep: 1.2, Attack: .1, Decay: 1.4, Bell: 2, BellRatio: 1.4, Gain: .7, Width: .5),
            new(Noise, At: .1, Attack: .1, Decay: .5, BandPass: 800, BandPassTo: 300, Resonance: 2.4, Gain: .8, Times: 3, Every: .34),
        ], Room: .3, Drive: 1.4),

        new("floater",
        [
            new(Sine, Pitch: 520, PitchTo: 860, Sweep: .18, Attack: .03, Decay: .3, Bell: 1.2, BellRatio: 1.5, Gain: .8, Width: .4, Spread: 10),
            new(Noise, Attack: .04, Decay: .2, BandPass: 900, BandPassTo: 2200, Resonance: 3, Gain: .5),
        ], Room: .25, Takes: 2),

        new("mindbane-dash",
        [
            new(Noise, Attack: .03, Decay: .34, BandPass: 600, BandPassTo: 3200, Resonance: 1.4, Gain: 1.1, Width: .6),
            new(Saw, Pitch: 130, PitchTo: 340, Attack: .02, Decay: .3, BandPass: 900, Resonance: 1.3, Vibrato: 4, VibratoRate: 37, Gain: .9),
            new(Sine, Pitch: 640, PitchTo: 190, Sweep: .3, Decay: .32, Bell: 2, BellRatio: 1.4, Gain: .5, Width: .5, Spread: 18),
        ], Room: .12, Drive: 1.3, Takes: 2),

        new("mindbane-slam",
        [
            .. Crack(.8),
            new(Sine, Pitch: 120, PitchTo: 38, Sweep: .12, Decay: .45, Gain: .8),
            new(Noise, Decay: .22, LowPass: 1800, LowPassTo: 180, Gain: 1.5),
            new(Dust, Pitch: 90, At: .05, Decay: .5, BandPass: 1200, BandPassTo: 450, Resonance: 2, Gain: .7, Width: .7),
            ..Ring(190, .12, .5, Stone, times: 3, every: .08, step: -2),
        ], Room: .14, Drive: 1.4, Takes: 2),
    ];
}

using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>A king at work and at the table, his wolves' last words, and a jailer that can't bear pain.</summary>
internal static class FengarSounds
{
    public static readonly Effect[] All =
    [
        // The ground tears, he groans under the weight, and shouts as he lets go.
        new("king-heave",
        [
            new(Dust, Pitch: 80, Decay: .5, BandPass: 900, BandPassTo: 300, Resonance: 2, Gain: 1.1, Width: .6),
            new(Noise, At: .04, Decay: .3, LowPass: 1400, LowPassTo: 200, Gain: 1.2),
            new(Saw, Pitch: 62, PitchTo: 92, At: .3, Attack: .12, Hold: .25, Decay: .2, BandPass: 430, BandPassTo: 700, Resonance: 1.6,
                Vibrato: 2, VibratoRate: 19, Gain: 1.1),
            new(Saw, Pitch: 128, PitchTo: 84, At: .86, Attack: .02, Hold: .1, Decay: .3, BandPass: 820, BandPassTo: 480, Resonance: 1.3,
                Vibrato: 1, VibratoRate: 23, Gain: 1.8),
            new(Noise, At: .9, Attack: .03, Decay: .25, BandPass: 700, BandPassTo: 1900, Resonance: 1, Gain: .6),
        ], Room: .16, Drive: 1.4, Takes: 2),

        // Two bites and a contented belly.
        new("king-eat",
        [
            new(Noise, Decay: .1, BandPass: 1500, BandPassTo: 500, Resonance: 1.4, Gain: 1.6, Times: 2, Every: .4),
            new(Noise, At: .06, Decay: .05, BandPass: 900, Resonance: 2, Gain: 1.1, Times: 6, Every: .12, Disorder: .2),
            new(Sine, Pitch: 140, PitchTo: 260, Sweep: .14, At: .72, Attack: .02, Decay: .16, Bell: 1.2, BellRatio: 1.5, Gain: .9),
            new(Saw, Pitch: 74, PitchTo: 58, At: .95, Attack: .05, Hold: .2, Decay: .25, BandPass: 360, BandPassTo: 540, Resonance: 2,
                Vibrato: 4, VibratoRate: 31, Gain: 1.2),
        ], Room: .1, Drive: 1.2, Takes: 2),

        new("king-death",
        [
            new(Saw, Pitch: 118, PitchTo: 46, Attack: .04, Hold: .2, Decay: .9, BandPass: 760, BandPassTo: 260, Resonance: 1.5, Vibrato: 2,
                VibratoRate: 14, Gain: 1.5),
            new(Noise, Attack: .05, Decay: .7, BandPass: 900, BandPassTo: 300, Resonance: 1.2, Gain: .5),
            new(Sine, Pitch: 84, PitchTo: 30, Sweep: .2, At: .55, Decay: .6, Gain: 1.4),
            new(Noise, At: .55, Decay: .3, LowPass: 1300, LowPassTo: 150, Gain: 1.5),
        ], Room: .2, Drive: 1.3),

        new("wolf-death",
        [
            new(Saw, Pitch: 420, PitchTo: 190, Attack: .02, Decay: .34, BandPass: 1250, BandPassTo: 600, Resonance: 1.5, Vibrato: 1,
                VibratoRate: 17, Gain: 1.4),
            new(Sine, Pitch: 760, PitchTo: 330, Sweep: .3, Attack: .02, Decay: .32, Gain: .5),
            new(Saw, Pitch: 300, PitchTo: 120, At: .3, Attack: .03, Decay: .4, BandPass: 800, BandPassTo: 320, Resonance: 1.4, Gain: .9),
        ], Room: .14, Drive: 1.2, Takes: 3),

        new("wolf-howls",
        [
            new(Triangle, Pitch: 294, PitchTo: 494, Sweep: .3, Attack: .08, Hold: .45, Decay: .6, BandPass: 900, BandPassTo: 1300, Resonance: .9, Vibrato: .3,
                VibratoRate: 4.5, VibratoAfter: .4, Gain: 1.6),
            new(Noise, At: .05, Attack: .1, Hold: .4, Decay: .5, BandPass: 1200, Resonance: 1, Gain: .2),
        ], Room: .4),

        new("prison-scream",
        [
            new(Saw, Pitch: 240, PitchTo: 520, Sweep: .25, Attack: .03, Hold: .35, Decay: .4, BandPass: 1100, BandPassTo: 1700,
                Resonance: 1.3, Vibrato: 4, VibratoRate: 22, Gain: 1.4, Voices: 2, Spread: 34, Width: .4),
            new(Saw, Pitch: 120, PitchTo: 170, Attack: .03, Hold: .35, Decay: .4, LowPass: 800, Vibrato: 5, VibratoRate: 18, Gain: .8),
            new(Noise, Attack: .04, Hold: .3, Decay: .35, BandPass: 1500, Resonance: 1.5, Tremolo: .7, TremoloRate: 22, Gain: .5, Width: .5),
        ], Room: .2, Drive: 1.4, Takes: 2),

        new("prison-death",
        [
            new(Saw, Pitch: 460, PitchTo: 60, Attack: .02, Hold: .1, Decay: 1.1, BandPass: 1500, BandPassTo: 300, Resonance: 1.5,
                Vibrato: 6, VibratoRate: 15, Gain: 1.3, Voices: 2, Spread: 26, Width: .4),
            new(Noise, At: .25, Decay: .28, BandPass: 900, BandPassTo: 240, Resonance: 3, Gain: 1.4, Times: 4, Every: .16, Fall: .8, Disorder: .3),
            ..Ring(340, .1, .5, Stone, at: .2, times: 6, every: .08, step: 1),
        ], Room: .2, Drive: 1.4),
    ];
}

using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Stones that move by themselves, and what is between them.</summary>
internal static class RaadPortalSounds
{
    public static readonly Effect[] All =
    [
        // Stone after stone leaves the snow and locks into place, over a hum that rises with them.
        new("portal-appears",
        [
            new(Saw, Pitch: 41, PitchTo: 82, Sweep: 1.1, Attack: .25, Hold: .5, Decay: .7, LowPass: 260, LowPassTo: 900, Tremolo: .5,
                TremoloRate: 9, Gain: .9, Voices: 2),
            new(Dust, Pitch: 60, Attack: .05, Decay: .9, BandPass: 700, BandPassTo: 300, Resonance: 1.6, Gain: .9, Width: .7),
            ..Ring(150, .3, .7, Stone, at: .15, times: 5, every: .2, step: 2, hurry: .85),
            new(Noise, At: .15, Decay: .09, LowPass: 1900, LowPassTo: 250, Gain: 1.2, Times: 5, Every: .2, Hurry: .85),
            new(Sine, Pitch: 220, PitchTo: 440, Sweep: .6, At: .7, Attack: .2, Decay: .6, Bell: 1.8, BellRatio: 1.5, Gain: .4, Width: .6),
        ], Room: .3, Drive: 1.2),

        // The gathered energy breaks through.
        new("portal-opens",
        [
            new(Sine, Pitch: 160, PitchTo: 34, Sweep: .35, Bend: 2, Decay: .9, Gain: 1.4),
            new(Noise, Decay: .7, BandPass: 3200, BandPassTo: 380, Resonance: 1.3, Gain: 1.1, Width: .7),
            new(Sine, Pitch: 294, PitchTo: 588, Sweep: .25, Attack: .02, Hold: .2, Decay: .9, Vibrato: .4, VibratoRate: 6, Bell: 2.4,
                BellRatio: 1.5, Gain: .6, Width: .6, Voices: 2),
            ..Ring(440, .9, .3, Glass, at: .08),
        ], Room: .35, Drive: 1.1),

        // Another one steps out.
        new("portal-releases",
        [
            new(Sine, Pitch: 720, PitchTo: 180, Sweep: .16, Attack: .01, Decay: .3, Bell: 2, BellRatio: 1.5, Gain: .8, Width: .4),
            new(Noise, Attack: .02, Decay: .2, BandPass: 2400, BandPassTo: 600, Resonance: 1.6, Gain: .8, Width: .5),
            new(Sine, Pitch: 120, PitchTo: 50, At: .1, Decay: .25, Gain: 1.2),
        ], Room: .2, Takes: 2),

        // The light goes out, and the stones drop.
        new("portal-closes",
        [
            new(Sine, Pitch: 523, PitchTo: 65, Sweep: .6, Decay: .8, Bell: 2, BellRatio: 1.5, Gain: .7, Width: .5),
            new(Noise, Decay: .5, BandPass: 1800, BandPassTo: 240, Resonance: 1.6, Gain: .7, Width: .6),
            ..Ring(120, .35, .8, Stone, at: .5, times: 4, every: .11, step: -2, fall: .85),
            new(Noise, At: .5, Decay: .12, LowPass: 1500, LowPassTo: 160, Gain: 1.6, Times: 4, Every: .11, Disorder: .3),
        ], Room: .25, Drive: 1.2),

        // The air tears where someone has fallen.
        new("rift-tears",
        [
            new(Noise, Attack: .004, Decay: .4, HighPass: 900, LowPass: 7000, Gain: .6, Width: .5),
            new(Saw, Pitch: 70, PitchTo: 280, Sweep: 1, Attack: .1, Hold: .5, Decay: .4, BandPass: 600, BandPassTo: 2600,
                Resonance: 2.2, Gain: .8, Width: .5, Tremolo: .6, TremoloRate: 23),
            new(Sine, Pitch: 196, PitchTo: 784, Sweep: 1, Attack: .3, Hold: .3, Decay: .5, Bell: 2.6, BellRatio: 1.41, Gain: .5, Width: .6),
            new(Sine, Pitch: 130, PitchTo: 40, Decay: .4, Gain: 1.3),
        ], Room: .3),
    ];
}

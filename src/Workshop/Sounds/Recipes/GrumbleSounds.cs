using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Old Grumble: everything about him is deep and slow.</summary>
internal static class GrumbleSounds
{
    public static readonly Effect[] All =
    [
        // He complains, but not in words.
        new("grumble-taunt",
        [
            new(Saw, Pitch: 46, PitchTo: 74, Sweep: .5, Attack: .2, Hold: .5, Decay: 1.3,
                BandPass: 330, BandPassTo: 620, Resonance: 2.2, Vibrato: 3, VibratoRate: 17, Gain: 1.5),
            new(Saw, Pitch: 92, PitchTo: 61, Sweep: 1.4, At: .25, Attack: .15, Decay: 1.5,
                BandPass: 560, BandPassTo: 260, Resonance: 2.4, Vibrato: 4, VibratoRate: 13, Gain: 1),
            new(Sine, Pitch: 55, PitchTo: 38, Sweep: 1.5, Attack: .15, Decay: 1.7, Gain: .9),
            new(Noise, Attack: .25, Decay: 1.2, BandPass: 420, BandPassTo: 240, Resonance: 2, Tremolo: .7, TremoloRate: 21, Gain: .7, Width: .5),
        ], Room: .3, Drive: 1.5, Takes: 3),

        // Earth slides over him.
        new("grumble-hide",
        [
            new(Noise, Attack: .12, Hold: .3, Decay: 1.2, LowPass: 2200, LowPassTo: 260, Gain: 1.5, Width: .6),
            new(Dust, Pitch: 70, At: .1, Attack: .1, Decay: 1.4, BandPass: 900, BandPassTo: 300, Resonance: 2, Gain: 1, Width: .8),
            new(Sine, Pitch: 70, PitchTo: 30, Sweep: 1, Attack: .05, Decay: 1.2, Gain: 1.1),
            .. Ring(130, .12, .5, Stone, at: .25, times: 5, every: .19, step: -1.4),
        ], Room: .2, Drive: 1.2, Takes: 2),

        // Something passes by below the ground.
        new("grumble-dig",
        [
            new(Sine, Pitch: 62, PitchTo: 28, Sweep: .35, Decay: .9, Gain: 1.5),
            new(Noise, Attack: .03, Decay: .8, LowPass: 520, LowPassTo: 100, Gain: 1.3),
            new(Dust, Pitch: 90, At: .1, Attack: .06, Decay: .9, BandPass: 1500, BandPassTo: 600, Resonance: 1.6, Gain: 2.4, Width: .8),
        ], Room: .3, Drive: 1.2, Takes: 3),

        // It creaks, in the crystal and below it.
        new("grumble-crystal-creaks",
        [
            new(Noise, Attack: .6, Decay: .8, LowPass: 260, Gain: 1.1),
            new(Sine, Pitch: 40, Attack: .5, Decay: 1, Tremolo: .6, TremoloRate: 9, Gain: 1.1),
            .. Ring(640, .3, .4, Glass, at: .2, times: 5, every: .22, step: 1.2, hurry: .8),
        ], Room: .35),

        new("grumble-crystal-breaks",
        [
            .. Blast(1.7),
            .. Ring(760, .8, .8, Glass, times: 9, every: .06, step: -1.1, fall: .9, hurry: 1.16),
            .. Ring(1240, .5, .5, Glass, at: .07, times: 11, every: .075, step: .7, fall: .9, hurry: 1.1),
        ], Room: .35, Drive: 1.3),

        // A chimney that coughs.
        new("grumble-bomb",
        [
            new(Sine, Pitch: 110, PitchTo: 320, Sweep: .14, Attack: .01, Decay: .32, Bell: .8, BellRatio: .5, Gain: 1.1),
            new(Noise, Attack: .01, Decay: .22, BandPass: 900, BandPassTo: 2200, Resonance: 1.1, Gain: 4),
            new(Saw, Pitch: 58, PitchTo: 42, Sweep: .4, Decay: .5, BandPass: 480, Resonance: 2, Gain: .9),
        ], Room: .2, Drive: 1.3, Takes: 2),

        new("grumble-bomb-lands",
        [
            .. Splat(1.1),
            new(Noise, At: .04, Attack: .03, Decay: .6, BandPass: 900, BandPassTo: 380, Resonance: 2.6, Vibrato: 5, VibratoRate: 15, Gain: 1, Width: .6),
            new(Sine, Pitch: 210, PitchTo: 90, At: .06, Decay: .2, Bell: 1.4, BellRatio: 1.5, Gain: .5, Times: 4, Every: .08, Step: 2, Width: .5),
        ], Room: .2, Drive: 1.2, Takes: 2),

        new("grumble-stomp",
        [
            .. Crack(1.2),
            new(Sine, Pitch: 92, PitchTo: 26, Sweep: .22, Bend: 2, Decay: .9, Gain: 1),
            new(Noise, Decay: .3, LowPass: 1500, LowPassTo: 120, Gain: 1.6),
            new(Noise, At: .05, Attack: .05, Decay: .8, LowPass: 320, Gain: .9, Width: .6),
        ], Room: .22, Drive: 1.5, Takes: 3),

        new("grumble-cracks",
        [
            new(Dust, Pitch: 110, Attack: .01, Decay: .8, BandPass: 1400, BandPassTo: 500, Resonance: 2, Gain: 1.1, Width: .8),
            .. Ring(240, .09, .7, Stone, times: 6, every: .07, step: -1.3, fall: .88, hurry: 1.2),
        ], Room: .16, Takes: 3),

        // He takes a very long breath.
        new("grumble-blast-gathers",
        [
            new(Noise, Attack: 1.1, Decay: .5, BandPass: 200, BandPassTo: 1100, Resonance: 1.8, Gain: 1.2, Width: .6),
            new(Saw, Pitch: 38, PitchTo: 96, Sweep: 1.4, Attack: .9, Decay: .6,
                BandPass: 420, BandPassTo: 900, Resonance: 2, Vibrato: 2, VibratoRate: 9, Gain: 1.2),
            new(Sine, Pitch: 110, PitchTo: 440, Sweep: 1.4, Attack: 1, Decay: .5, Bell: 1.2, BellRatio: 1.5, Gain: .5, Width: .4),
        ], Room: .25, Drive: 1.2),

        new("grumble-blast-grows",
        [
            new(Sine, Pitch: 55, Decay: 0, Tremolo: .6, TremoloRate: 4, Gain: .7),
            new(Saw, Pitch: 82.5, Decay: 0, BandPass: 820, Resonance: 2, Vibrato: .5, VibratoRate: 8, Tremolo: .5, TremoloRate: 8, Gain: 1.4,
                Width: .5, Voices: 2),
            new(Sine, Pitch: 440, Attack: .05, Decay: .2, Bell: 2, BellRatio: 1.5, Gain: .4, Times: 4, Every: .5, Width: .6),
        ], Loop: 2),

        new("grumble-blast",
        [
            .. Crack(2), .. Blast(3), .. Stones(2.5),
            new(Saw, Pitch: 260, PitchTo: 34, Sweep: .7, Bend: 2, Decay: 1.1, BandPass: 1500, BandPassTo: 300, Resonance: 1.4, Gain: 1, Width: .5, Voices: 2),
            new(Sine, Pitch: 48, PitchTo: 24, Sweep: 2, Attack: .02, Decay: 2.4, Gain: .6),
        ], Room: .4, Drive: 1.6),

        // He naps below the ground, audibly.
        new("grumble-heals",
        [
            new(Noise, Attack: .5, Decay: .9, BandPass: 260, BandPassTo: 520, Resonance: 2.4, Tremolo: .5, TremoloRate: 26, Gain: 1.1, Times: 2,
                Every: 1.5, Step: -3),
            new(Sine, Pitch: 65, Decay: 0, Tremolo: .7, TremoloRate: .6667, Gain: .8),
            new(Sine, Pitch: 523, Attack: .2, Decay: .8, Bell: .6, BellRatio: 2, Gain: .16, Times: 4, Every: .75, Step: 2, Width: .7),
        ], Loop: 3),

        new("grumble-healed",
        [
            new(Noise, Attack: .15, Decay: .5, BandPass: 380, BandPassTo: 900, Resonance: 2.2, Gain: 1),
            new(Sine, Pitch: 262, PitchTo: 523, Sweep: .4, Attack: .04, Decay: .7, Bell: .8, BellRatio: 2, Gain: .6, Width: .5),
            new(Sine, Pitch: 60, Decay: .6, Gain: .9),
        ], Room: .25),

        // A long groan, and then the thud of his weight.
        new("grumble-death",
        [
            new(Saw, Pitch: 118, PitchTo: 33, Sweep: 2.8, Attack: .1, Hold: 1.2, Decay: 1.9,
                BandPass: 900, BandPassTo: 200, Resonance: 2.2, Vibrato: 5, VibratoRate: 9, Gain: 1.5),
            new(Sine, Pitch: 180, PitchTo: 48, Sweep: 2.6, Attack: .2, Hold: .8, Decay: 1.8, Bell: 1.8, BellRatio: 1.4, Gain: .7, Width: .5),
            new(Noise, Attack: .2, Decay: .8, BandPass: 520, BandPassTo: 260, Resonance: 2.4, Gain: .8, Times: 3, Every: .8),
            new(Sine, Pitch: 80, PitchTo: 22, Sweep: .3, At: 3.1, Decay: 1.4, Gain: 1.7),
            new(Noise, At: 3.1, Decay: .8, LowPass: 1300, LowPassTo: 100, Gain: 1.6, Width: .5),
            new(Dust, Pitch: 60, At: 3.2, Attack: .05, Decay: 1.5, BandPass: 900, BandPassTo: 300, Resonance: 2, Gain: .8, Width: .8),
        ], Room: .35, Drive: 1.4),
    ];
}

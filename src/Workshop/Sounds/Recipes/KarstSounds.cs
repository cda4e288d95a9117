using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Karst: a mountain has a voice of rock, and everything echoes in its hollow.</summary>
internal static class KarstSounds
{
    public static readonly Effect[] All =
    [
        // A ratchet, for as long as a repair takes.
        new("karst-repair",
        [
            new(Dust, Pitch: 46, Hold: 1.1, Decay: .1, BandPass: 3100, Resonance: 2, Gain: .8, Width: .4),
            .. Ring(620, .12, .45, Plate, times: 8, every: .14, step: .4),
        ]),

        // Every bolt is tight, and she says so.
        new("karst-repaired",
        [
            .. Ring(392, .35, .6, Plate),
            .. Ring(588, .5, .6, Plate, at: .14),
            new(Saw, Pitch: 98, PitchTo: 196, Sweep: .5, At: .2, Attack: .05, Hold: .25, Decay: .5, LowPass: 1500, Gain: .6, Voices: 2, Width: .3),
        ], Room: .15),

        // Rock grinds upward, and then he roars.
        new("karst-appears",
        [
            new(Noise, Attack: .4, Hold: 1.2, Decay: 1, LowPass: 240, LowPassTo: 620, Gain: 1.3, Width: .5),
            new(Dust, Pitch: 52, Attack: .3, Hold: 1, Decay: 1.4, BandPass: 500, BandPassTo: 1100, Resonance: 1.8, Gain: 1, Width: .8),
            new(Sine, Pitch: 30, PitchTo: 52, Sweep: 2.2, Attack: .4, Hold: 1.2, Decay: .9, Gain: 1.3),
            new(Saw, Pitch: 58, PitchTo: 44, Sweep: 1.6, At: 2.2, Attack: .18, Hold: .4, Decay: 1.2, BandPass: 520, BandPassTo: 300, Resonance: 2.2,
                Vibrato: 3, VibratoRate: 15, Gain: 1.7, Voices: 2),
            new(Saw, Pitch: 87, PitchTo: 65, Sweep: 1.6, At: 2.25, Attack: .2, Hold: .3, Decay: 1.2, BandPass: 880, BandPassTo: 480, Resonance: 2.4,
                Vibrato: 3, VibratoRate: 19, Gain: 1, Width: .4),
        ], Room: .45, Drive: 1.5),

        new("karst-lands",
        [
            new(Sine, Pitch: 88, PitchTo: 27, Sweep: .2, Bend: 2, Decay: .7, Gain: 1.7),
            new(Noise, Decay: .25, LowPass: 1700, LowPassTo: 140, Gain: 1.6),
            .. Ring(132, .3, .7, Stone, times: 3, every: .07, step: -2, fall: .7),
        ], Room: .25, Drive: 1.4, Takes: 2),

        // Something in him breaks.
        new("karst-pain",
        [
            .. Ring(196, .5, .8, Stone, times: 4, every: .06, step: -1.6, fall: .85),
            new(Noise, Decay: .12, LowPass: 3400, LowPassTo: 300, Gain: 1.4),
            new(Saw, Pitch: 104, PitchTo: 58, Sweep: .8, At: .08, Attack: .05, Hold: .15, Decay: .8, BandPass: 1000, BandPassTo: 420, Resonance: 2.3,
                Vibrato: 4, VibratoRate: 21, Gain: 1.5, Voices: 2),
            new(Sine, Pitch: 70, PitchTo: 38, Sweep: .6, Decay: .8, Gain: 1),
        ], Room: .4, Drive: 1.5, Takes: 3),

        // A last cry, and the depths take him.
        new("karst-sinks",
        [
            .. Blast(1.2), .. Clods(1.2),
            new(Saw, Pitch: 110, PitchTo: 32, Sweep: 2.4, At: .1, Attack: .08, Hold: .7, Decay: 1.7, BandPass: 980, BandPassTo: 180, Resonance: 2.3,
                Vibrato: 4, VibratoRate: 12, Gain: 1.5, Voices: 2),
            new(Dust, Pitch: 64, At: 1, Attack: .3, Decay: 1.6, BandPass: 900, BandPassTo: 260, Resonance: 2, Gain: 1, Width: .8),
            new(Sine, Pitch: 62, PitchTo: 24, Sweep: 1.6, At: 1, Attack: .2, Decay: 1.6, Gain: 1.3),
        ], Room: .5, Drive: 1.4),

        new("karst-rage",
        [
            new(Noise, Attack: .9, Decay: .5, BandPass: 180, BandPassTo: 900, Resonance: 1.8, Gain: 1.2, Width: .6),
            new(Sine, Pitch: 34, PitchTo: 70, Sweep: 1, Attack: .8, Decay: .4, Gain: 1.2),
            new(Saw, Pitch: 65, PitchTo: 98, Sweep: .5, At: 1, Attack: .06, Hold: .9, Decay: 1.3, BandPass: 700, BandPassTo: 1100, Resonance: 2,
                Vibrato: 5, VibratoRate: 17, Gain: 1.7, Voices: 3),
            new(Saw, Pitch: 49, PitchTo: 41, Sweep: 1, At: 1, Attack: .05, Hold: .9, Decay: 1.4, BandPass: 360, Resonance: 2, Gain: 1.3),
            new(Noise, At: 1, Attack: .02, Hold: .6, Decay: 1.4, BandPass: 1500, BandPassTo: 500, Resonance: .8, Gain: .7, Width: .8),
        ], Room: .45, Drive: 1.7),

        new("karst-portal-opens",
        [
            new(Sine, Pitch: 140, PitchTo: 30, Sweep: .4, Bend: 2, Decay: 1.1, Gain: 1.5),
            new(Noise, Attack: .02, Decay: .9, BandPass: 2600, BandPassTo: 300, Resonance: 1.2, Gain: 1, Width: .8),
            new(Sine, Pitch: 147, PitchTo: 294, Sweep: .5, Attack: .04, Hold: .3, Decay: 1.2, Bell: 2.2, BellRatio: 1.5, Gain: .6, Width: .6, Voices: 2),
            .. Ring(98, .9, .5, Stone, at: .1),
        ], Room: .45, Drive: 1.2),

        // A horn under the ice.
        new("karst-portal-warns",
        [
            new(Saw, Pitch: 73.4, Attack: .25, Hold: .7, Decay: .8, LowPass: 420, LowPassTo: 900, Gain: 1.2, Voices: 3, Width: .5),
            new(Saw, Pitch: 77.8, At: .9, Attack: .2, Hold: .6, Decay: 1, LowPass: 900, LowPassTo: 400, Gain: 1.2, Voices: 3, Width: .5),
            new(Sine, Pitch: 36.7, Attack: .2, Hold: 1.2, Decay: 1, Gain: 1),
        ], Room: .5, Drive: 1.3),

        new("karst-portal-hums",
        [
            new(Sine, Pitch: 55, Decay: 0, Tremolo: .5, TremoloRate: 2, Gain: 1.1),
            new(Saw, Pitch: 110, Decay: 0, BandPass: 480, Resonance: 2, Tremolo: .7, TremoloRate: 2, Gain: .5, Width: .5, Voices: 2),
            new(Sine, Pitch: 294, Attack: .1, Decay: .35, Bell: 2, BellRatio: 1.41, Gain: .3, Times: 4, Every: .5, Width: .7),
        ], Loop: 2),

        // Rises by two octaves while his charges ripen.
        new("karst-charges-hum",
        [
            new(Sine, Pitch: 62, Decay: 0, Tremolo: .6, TremoloRate: 4, Gain: .9),
            new(Saw, Pitch: 124, Decay: 0, BandPass: 620, Resonance: 2, Tremolo: .5, TremoloRate: 4, Gain: .35, Width: .5, Voices: 2),
        ], Loop: 2),

        new("karst-portal-calms",
        [
            new(Sine, Pitch: 220, PitchTo: 55, Sweep: .9, Attack: .03, Decay: 1.1, Bell: 1.8, BellRatio: 1.5, Gain: .8, Width: .5),
            new(Noise, Attack: .05, Decay: .8, BandPass: 1100, BandPassTo: 200, Resonance: 1.4, Gain: .8, Width: .7),
        ], Room: .45),
    ];
}

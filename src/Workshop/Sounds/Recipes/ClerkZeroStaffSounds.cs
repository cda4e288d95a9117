using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The flying office mails its staff through tubes, and signs with fire.</summary>
internal static class ClerkZeroStaffSounds
{
    public static readonly Effect[] All =
    [
        // Out of the tube, and wide awake.
        new("clerk-minion-lands",
        [
            new(Noise, Attack: .04, Decay: .3, BandPass: 500, BandPassTo: 1700, Resonance: 1.5, Gain: .9, Width: .4),
            new(Sine, Pitch: 130, PitchTo: 60, Sweep: .15, Decay: .35, Gain: 1.3, Drive: 2),
            new(Sine, Pitch: 420, PitchTo: 640, At: .16, Sweep: .12, Attack: .01, Hold: .05, Decay: .2, Bell: 1.2, Gain: .5, Times: 2, Every: .13, Step: 4),
        ], Room: .2),

        new("clerk-crawler-lands",
        [
            new(Sine, Pitch: 96, PitchTo: 28, Sweep: .25, Decay: .8, Gain: 1.9, Drive: 2),
            new(Noise, Decay: .35, LowPass: 2000, LowPassTo: 150, Gain: 1.2, Width: .4),
            ..Ring(260, .3, .35, Plate, at: .12, times: 4, every: .07, step: 1), // its feet
        ], Room: .25),

        // Closed until further notice.
        new("clerk-crawler-bars",
        [
            new(Saw, Pitch: 120, PitchTo: 66, Sweep: .7, Attack: .05, Hold: .4, Decay: .25, BandPass: 600, BandPassTo: 330, Resonance: 2, Drive: 2, Gain: .9),
            new(Sine, Pitch: 110, PitchTo: 38, At: .62, Sweep: .14, Decay: .6, Gain: 1.8, Drive: 2),
            ..Ring(190, .7, .6, Plate, at: .62),
        ], Room: .25),

        new("clerk-minion-dives",
        [
            new(Saw, Pitch: 90, PitchTo: 560, Sweep: 2.8, Attack: .3, Hold: 2.3, Decay: .3, LowPass: 500, LowPassTo: 2600, Drive: 2, Tremolo: .6,
                TremoloRate: 9, Gain: .9, Voices: 2),
            new(Sine, Pitch: 180, PitchTo: 1100, Sweep: 2.8, Attack: .4, Hold: 2.2, Decay: .3, Gain: .5, Vibrato: .5, VibratoRate: 8),
        ], Room: .15),

        // He takes a breath, and dips his pen.
        new("clerk-beam-charge",
        [
            new(Saw, Pitch: 36, PitchTo: 150, Sweep: 2.4, Attack: .6, Hold: 1.7, Decay: .3, LowPass: 260, LowPassTo: 2200, Drive: 3, Gain: 1.1, Voices: 3,
                Width: .5),
            new(Noise, Attack: 1.2, Hold: 1, Decay: .3, BandPass: 300, BandPassTo: 2600, Sweep: 2.4, Resonance: 2, Gain: .6, Width: .6),
        ], Room: .2),
        new("clerk-beam-start",
        [
            new(Noise, Decay: .7, LowPass: 4200, LowPassTo: 300, Gain: 1.4, Drive: 2, Width: .5),
            new(Saw, Pitch: 260, PitchTo: 70, Sweep: .35, Hold: .1, Decay: .6, LowPass: 2600, LowPassTo: 500, Drive: 3, Gain: 1.1, Voices: 2),
            new(Sine, Pitch: 90, PitchTo: 32, Sweep: .3, Decay: .9, Gain: 1.7, Drive: 2),
        ], Room: .25),
        new("clerk-beam-burns",
        [
            new(Saw, Pitch: 55, Decay: 0, LowPass: 900, Drive: 3, Gain: 1, Voices: 3, Tremolo: .25, TremoloRate: 12, Width: .5),
            new(Saw, Pitch: 82.5, Decay: 0, BandPass: 1300, Resonance: 1.5, Drive: 2, Gain: .45, Voices: 2),
            new(Noise, Decay: 0, BandPass: 1800, Resonance: .7, Tremolo: .5, TremoloRate: 16, Gain: .5, Width: .7),
        ], Loop: 2),
        new("clerk-beam-end",
        [
            new(Saw, Pitch: 110, PitchTo: 26, Sweep: 1, Hold: .1, Decay: 1, LowPass: 1500, LowPassTo: 120, Drive: 3, Gain: 1.1, Voices: 2, Width: .4),
            new(Noise, Attack: .05, Decay: 1.1, BandPass: 1900, BandPassTo: 260, Gain: .6, Width: .6),
        ], Room: .3),
    ];
}

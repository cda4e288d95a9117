using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The machines' sniper. Anyone who hears it aim has a few seconds left.</summary>
internal static class SupressorSounds
{
    public static readonly Effect[] All =
    [
        // Steel doors, a motor, trickling earth, and a lock.
        new("supressor-dig",
        [
            ..Ring(310, .1, .6, Plate),
            new(Saw, Pitch: 58, PitchTo: 132, Sweep: .9, Attack: .08, Hold: .7, Decay: .3, LowPass: 700, LowPassTo: 1700,
                Vibrato: .5, VibratoRate: 19, Gain: .8, Width: .3),
            new(Dust, Pitch: 90, At: .08, Attack: .1, Decay: 1, BandPass: 1500, BandPassTo: 600, Resonance: 1.6, Gain: 1, Width: .7),
            new(Noise, At: .1, Attack: .2, Decay: .8, LowPass: 420, Gain: .9, Width: .4),
            ..Ring(210, .16, .8, Plate, at: 1),
            new(Sine, Pitch: 120, PitchTo: 48, At: 1, Sweep: .08, Decay: .2, Gain: 1),
        ], Room: .14, Drive: 1.3),

        // Beeps that speed up, then a steady tone: it has its target.
        new("supressor-aim",
        [
            new(Triangle, Pitch: 1320, Decay: .09, Gain: .8, Times: 7, Every: .3, Hurry: .84, Step: .5, Fall: 1.03),
            new(Sine, Pitch: 2640, Decay: .05, Gain: .3, Times: 7, Every: .3, Hurry: .84, Step: .5, Width: .4),
            new(Sine, Pitch: 1660, At: 1.36, Attack: .01, Hold: .22, Decay: .3, Bell: .7, BellRatio: 2, Gain: .6, Width: .3, Spread: 8),
            new(Saw, Pitch: 82, PitchTo: 164, Sweep: 1.4, Attack: .3, Hold: .9, Decay: .5, LowPass: 500, LowPassTo: 1500, Gain: .22, Width: .5),
        ], Room: .12),

        new("supressor-shot",
        [
            ..Shot(3, 1.2),
            new(Saw, Pitch: 1500, PitchTo: 60, Sweep: .35, Bend: 2, Decay: .5, LowPass: 5200, LowPassTo: 600, Gain: .8, Voices: 2, Spread: 18, Width: .5),
            new(Sine, Pitch: 130, PitchTo: 32, Sweep: .3, Decay: .7, Gain: 1.3),
            new(Noise, At: .08, Attack: .03, Decay: 1.1, BandPass: 900, BandPassTo: 260, Resonance: .7, Gain: .7, Width: .8),
        ], Room: .3, Drive: 1.9, Echo: .2, Takes: 2),
    ];
}

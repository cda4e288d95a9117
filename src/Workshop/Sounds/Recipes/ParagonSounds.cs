using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The Paragon's broadsword, his ghosts and his shields.</summary>
internal static class ParagonSounds
{
    public static readonly Effect[] All =
    [
        new("hero-paragon-sword",
        [
            new(Noise, Attack: .16, Decay: .22, BandPass: 380, BandPassTo: 1700, Resonance: 1.5, Gain: 1.3, Width: .4),
            new(Noise, At: .27, Decay: .14, LowPass: 3600, LowPassTo: 500, Gain: 1.1),
            new(Sine, Pitch: 170, PitchTo: 55, At: .27, Sweep: .1, Decay: .24, Gain: 1.3),
            ..Ring(640, .35, .4, Bar, at: .27),
        ], Room: .12, Takes: 3),

        new("hero-paragon-ghosts",
        [
            new(Sine, Pitch: 330, PitchTo: 660, Sweep: .8, Attack: .25, Hold: .2, Decay: .9,
                Bell: 1.2, BellRatio: 2, Gain: .6, Voices: 3, Spread: 18, Width: .7),
            new(Noise, Attack: .3, Decay: .9, BandPass: 700, BandPassTo: 2600, Resonance: 2.6, Gain: .7, Width: .8, Vibrato: 4, VibratoRate: 6),
            new(Noise, At: .4, Attack: .05, Decay: .25, BandPass: 1500, BandPassTo: 500, Resonance: 1.5, Gain: 1, Times: 4, Every: .26, Width: .6),
            new(Sine, Pitch: 90, PitchTo: 45, At: .4, Decay: .5, Gain: 1.1),
        ], Room: .35),

        new("hero-paragon-cut",
        [
            new(Noise, Attack: .02, Decay: .12, HighPass: 1400, LowPass: 8000, Gain: 1),
            new(Sine, Pitch: 2100, PitchTo: 700, Sweep: .1, Decay: .18, Bell: 1.4, BellRatio: 2.7, Gain: .5, Width: .4),
            new(Sine, Pitch: 160, PitchTo: 70, Decay: .1, Gain: .8),
        ], Room: .2, Takes: 3),

        new("hero-paragon-shield",
        [
            ..Ring(392, 1.3, .7, Glass),
            ..Ring(587, 1.1, .5, Glass, at: .1),
            new(Sine, Pitch: 196, PitchTo: 392, Sweep: .3, Attack: .06, Hold: .15, Decay: .7, Gain: .8, Width: .5, Spread: 10, Voices: 2),
            new(Noise, Attack: .1, Decay: .4, BandPass: 900, BandPassTo: 3200, Resonance: 2, Gain: .4, Width: .7),
        ], Room: .3),
    ];
}

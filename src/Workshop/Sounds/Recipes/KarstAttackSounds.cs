using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Karst's attacks: a push of air, a pull, and sparks that stay.</summary>
internal static class KarstAttackSounds
{
    public static readonly Effect[] All =
    [
        // A cough out of a cave.
        new("karst-wave-shot",
        [
            new(Sine, Pitch: 120, PitchTo: 34, Sweep: .22, Bend: 2, Decay: .55, Gain: 1.5),
            new(Noise, Attack: .02, Decay: .4, BandPass: 700, BandPassTo: 220, Resonance: 1.4, Gain: 1.5, Width: .5),
            .. Ring(110, .4, .4, Stone),
        ], Room: .3, Drive: 1.3, Takes: 2),

        // It takes everything on the ground with it.
        new("karst-wave-burst",
        [
            new(Sine, Pitch: 95, PitchTo: 26, Sweep: .3, Bend: 2, Decay: .8, Gain: 1.6),
            new(Noise, Attack: .03, Decay: .7, BandPass: 300, BandPassTo: 1800, Resonance: 1, Gain: 1.5, Width: .9),
            new(Dust, Pitch: 70, At: .1, Attack: .05, Decay: .7, BandPass: 1200, BandPassTo: 500, Resonance: 1.8, Gain: .8, Width: .9),
        ], Room: .25, Drive: 1.3, Takes: 2),

        new("karst-sparks-start",
        [
            new(Noise, Decay: .12, HighPass: 1800, Gain: .7),
            new(Saw, Pitch: 210, PitchTo: 90, Sweep: .25, Hold: .15, Decay: .5, BandPass: 1900, BandPassTo: 900, Resonance: 2.2,
                Vibrato: 6, VibratoRate: 41, Gain: 1.2),
            new(Dust, Pitch: 140, Decay: .6, BandPass: 2200, Resonance: 1.5, Gain: .8, Width: .7),
        ], Room: .1, Drive: 2),

        new("karst-sparks",
        [
            new(Dust, Pitch: 34, Decay: 0, BandPass: 3200, Resonance: 1.6, Gain: 1, Width: .7),
            new(Saw, Pitch: 100, Decay: 0, BandPass: 1300, Resonance: 2.4, Tremolo: .8, TremoloRate: 8, Gain: .35, Width: .4),
        ], Loop: 2),

        new("karst-sparks-end",
        [
            new(Dust, Pitch: 40, Decay: .7, BandPass: 3000, BandPassTo: 900, Resonance: 1.8, Gain: 1, Width: .6),
            new(Saw, Pitch: 130, PitchTo: 50, Sweep: .5, Decay: .5, BandPass: 1100, BandPassTo: 300, Resonance: 2, Gain: .7),
        ], Room: .15),
    ];
}

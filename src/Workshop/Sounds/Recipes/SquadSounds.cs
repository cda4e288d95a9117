using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>What mechas and masters do besides shooting.</summary>
internal static class SquadSounds
{
    public static readonly Effect[] All =
    [
        new("brawler-drill",
        [
            new(Saw, Pitch: 74, Decay: 0, LowPass: 950, Drive: 3, Tremolo: .5, TremoloRate: 15, Gain: .8, Voices: 2, Spread: 18, Width: .3),
            new(Noise, Decay: 0, BandPass: 620, Resonance: 1.6, Tremolo: .7, TremoloRate: 15, Gain: .7, Width: .5),
            new(Dust, Pitch: 46, Decay: 0, BandPass: 1700, Resonance: 1.3, Gain: .7, Width: .8),
            new(Sine, Pitch: 988, Decay: 0, Vibrato: .4, VibratoRate: 3, Tremolo: .8, TremoloRate: 1.25, Gain: .08, Width: .6),
        ], Room: .05, Drive: 1.3, Loop: 1.6),

        new("guardian-dash",
        [
            new(Noise, Attack: .03, Decay: .28, BandPass: 500, BandPassTo: 3600, Resonance: 1.4, Gain: 1.3, Width: .6),
            new(Saw, Pitch: 140, PitchTo: 520, Sweep: .16, Attack: .02, Decay: .2, LowPass: 2600, Gain: .45, Voices: 2, Width: .4),
            ..Ring(1900, .16, .25, Plate),
        ], Room: .1, Takes: 2),

        new("guardian-blink",
        [
            new(Sine, Pitch: 1500, PitchTo: 320, Sweep: .1, Decay: .18, Bell: 2.4, BellRatio: 1.5, Gain: .7, Width: .4),
            new(Noise, Attack: .01, Decay: .12, BandPass: 2800, BandPassTo: 900, Resonance: 1.2, Gain: .8, Width: .6),
        ], Room: .1, Takes: 2),

        new("ghost-spawn",
        [
            new(Sine, Pitch: 196, PitchTo: 392, Sweep: .9, Attack: .4, Hold: .3, Decay: 1.3, Bell: 1.4, BellRatio: 2, Gain: .7, Voices: 2, Width: .6),
            new(Sine, Pitch: 587, Attack: .6, Hold: .2, Decay: 1.4, Vibrato: .3, VibratoRate: 5, Gain: .35, Width: .7),
            new(Noise, Attack: .7, Decay: .9, BandPass: 700, BandPassTo: 3200, Resonance: 2, Gain: .4, Width: .8),
        ], Room: .35),
    ];
}

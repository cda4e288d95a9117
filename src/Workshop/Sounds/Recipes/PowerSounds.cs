using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Powers, and the states that they leave behind.</summary>
internal static class PowerSounds
{
    public static readonly Effect[] All =
    [
        new("teleport-in",
        [
            new(Sine, Pitch: 160, PitchTo: 820, Attack: .3, Decay: .25, Sweep: .34, Bell: 2.2, BellRatio: 1.5, Gain: .7, Width: .4, Spread: 12),
            new(Noise, Attack: .3, Decay: .2, Sweep: .32, BandPass: 400, BandPassTo: 2200, Resonance: 2, Gain: .6, Width: .6),
            new(Triangle, Pitch: 110, PitchTo: 330, Attack: .005, Hold: .2, Decay: .2, Gain: .5),
            new(Sine, Pitch: 130, PitchTo: 48, At: .31, Decay: .35, Gain: 1.4),
            ..Ring(660, .5, .3, Glass, at: .32),
        ], Room: .25),

        new("teleport-out",
        [
            new(Sine, Pitch: 880, PitchTo: 120, Attack: .005, Sweep: .4, Decay: .55, Bell: 2.2, BellRatio: 1.5, Gain: .8, Width: .4, Spread: 12),
            new(Noise, Decay: .5, BandPass: 2600, BandPassTo: 260, Resonance: 2, Gain: 1.1, Width: .6),
            new(Sine, Pitch: 120, PitchTo: 45, Decay: .3, Gain: 1),
        ], Room: .25),

        new("shield-hit",
        [
            new(Sine, Pitch: 440, PitchTo: 300, Decay: .4, Bell: 3, BellRatio: 1.41, Gain: .9, Width: .3, Spread: 10),
            new(Noise, Decay: .07, BandPass: 1500, Gain: .8),
            new(Sine, Pitch: 150, PitchTo: 75, Decay: .18, Gain: 1),
            ..Ring(880, .28, .14, Glass),
        ], Room: .16, Takes: 2),

        new("heal",
        [
            ..Ring(392, .6, .6, Bar, times: 3, every: .11, step: 4.5),
            new(Triangle, Pitch: 294, Attack: .06, Hold: .2, Decay: .7, Gain: .22, Width: .4, Voices: 2),
            new(Noise, Attack: .15, Decay: .5, BandPass: 900, BandPassTo: 2600, Resonance: 1.5, Gain: .2, Width: .7),
        ], Room: .3),

        new("stun",
        [
            new(Sine, Pitch: 520, PitchTo: 390, Attack: .004, Hold: .2, Decay: .6, Vibrato: 2.2,
                VibratoRate: 8, Bell: 1, BellRatio: 3, Gain: .7, Width: .4, Spread: 25),
            new(Sine, Pitch: 170, PitchTo: 55, Sweep: .08, Decay: .22, Gain: 1.5),
            new(Noise, Decay: .08, LowPass: 2200, LowPassTo: 400, Gain: 1),
        ], Room: .18),

        new("electric-arc",
        [
            new(Dust, Pitch: 240, Hold: .15, Decay: .3, BandPass: 2100, Resonance: 1, Gain: .8, Width: .5),
            new(Saw, Pitch: 100, Attack: .002, Hold: .2, Decay: .2, BandPass: 700, Resonance: .6, Drive: 4, Tremolo: .8, TremoloRate: 37, Gain: .9),
            new(Noise, Decay: .05, HighPass: 1500, LowPass: 7000, Gain: .8, Times: 4, Every: .07, Disorder: .8),
            new(Sine, Pitch: 140, PitchTo: 60, Decay: .2, Gain: .8),
        ], Room: .08, Drive: 1.5),
    ];
}

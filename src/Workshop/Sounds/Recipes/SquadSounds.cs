using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>What the abilities of the player's squads sound like.</summary>
internal static class SquadSounds
{
    public static readonly Effect[] All =
    [
        new("shield-up",
        [
            new(Sine, Pitch: 196, PitchTo: 392, Sweep: .16, Attack: .02, Hold: .08, Decay: .5, Bell: 1, BellRatio: 3, Gain: .9, Width: .3, Spread: 8),
            new(Noise, Attack: .12, Decay: .3, BandPass: 700, BandPassTo: 3000, Resonance: 1.2, Gain: .5, Width: .6),
            ..Ring(784, .25, .25, Glass, at: .14),
        ], Room: .16),

        new("beam",
        [
            new(Saw, Pitch: 110, Decay: 0, LowPass: 1100, Gain: .5, Voices: 3, Spread: 18, Width: .5),
            new(Sine, Pitch: 440, Decay: 0, Bell: 1.4, BellRatio: 1.5, Gain: .35, Vibrato: .3, VibratoRate: 6, Width: .3),
            new(Noise, Decay: 0, BandPass: 2300, Resonance: 1.3, Tremolo: .6, TremoloRate: 12, Gain: .35, Width: .6),
        ], Room: .06, Drive: 1.2, Loop: 1),

        new("deadly-ray",
        [
            new(Sine, Pitch: 880, PitchTo: 98, Sweep: .9, Attack: .3, Hold: .5, Decay: .2, Bell: 2, BellRatio: 1.4, Gain: .6, Width: .4, Spread: 14),
            new(Noise, Attack: .7, Hold: .2, Decay: .1, BandPass: 300, BandPassTo: 2600, Resonance: 1.5, Gain: .6, Width: .7),
            new(Sine, Pitch: 120, PitchTo: 34, At: 1, Decay: .6, Gain: 1.8),
            new(Noise, At: 1, Decay: .3, LowPass: 3000, LowPassTo: 300, Gain: 1),
            ..Ring(523, .3, .3, Glass, at: 1),
        ], Room: .25, Drive: 1.3),

        new("ball-leave",
        [
            new(Sine, Pitch: 220, PitchTo: 880, Sweep: .22, Attack: .03, Hold: .08, Decay: .35, Bell: 1.6, BellRatio: 2, Gain: .8, Width: .4, Spread: 10),
            new(Noise, Attack: .14, Decay: .4, BandPass: 500, BandPassTo: 2600, Resonance: 1.2, Gain: .9, Width: .7),
        ], Room: .2),

        new("ball-arrive",
        [
            new(Sine, Pitch: 880, PitchTo: 220, Sweep: .18, Attack: .01, Hold: .04, Decay: .45, Bell: 1.6, BellRatio: 2, Gain: .8, Width: .4, Spread: 10),
            new(Noise, Decay: .25, BandPass: 2400, BandPassTo: 400, Resonance: .9, Gain: .8, Width: .6),
            new(Sine, Pitch: 110, PitchTo: 48, At: .04, Decay: .3, Gain: 1.1),
        ], Room: .2),
    ];
}

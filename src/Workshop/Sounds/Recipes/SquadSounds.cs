using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The sounds of the abilities of the player's squads.</summary>
internal static class SquadSounds
{
    public static readonly Effect[] All =
    [
        // Knees, body, and the gear that comes after them.
        new("soldier-fall",
        [
            new(Noise, Attack: .004, Decay: .16, LowPass: 1500, LowPassTo: 240, Gain: 1.3, Width: .3, Times: 2, Every: .13, Fall: 1.25, Disorder: .3),
            new(Sine, Pitch: 125, PitchTo: 52, Sweep: .08, At: .13, Decay: .16, Gain: .8),
            new(Noise, At: .16, Decay: .05, BandPass: 2300, Resonance: 1.2, Gain: .7, Width: .5, Times: 4, Every: .06, Fall: .85, Disorder: .8),
            ..Ring(980, .09, .2, Plate, at: .17, times: 3, every: .08, fall: .8),
        ], Room: .08, Takes: 3),

        // Their radio goes silent.
        new("squad-lost",
        [
            new(Noise, Hold: .5, Decay: .05, BandPass: 1900, BandPassTo: 1300, Resonance: .9, Tremolo: .7, TremoloRate: 17, Gain: 1, Width: .2),
            new(Dust, Pitch: 60, Hold: .5, Decay: .1, BandPass: 2600, Resonance: 1.2, Gain: .8, Width: .3),
            new(Sine, Pitch: 740, At: .58, Attack: .005, Hold: .12, Decay: .06, Bell: .4, BellRatio: 2, Gain: .5, Times: 2, Every: .2, Step: -5),
        ], Room: .05),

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

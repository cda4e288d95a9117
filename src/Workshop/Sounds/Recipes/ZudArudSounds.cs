using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

internal static class ZudArudSounds
{
    public static readonly Effect[] All =
    [
        new("hero-zudarud-pole",
        [
            new(Noise, Attack: .05, Decay: .16, BandPass: 500, BandPassTo: 2400, Resonance: 1.6, Gain: 1.1, Width: .4),
            new(Sine, Pitch: 260, PitchTo: 640, Attack: .04, Sweep: .14, Decay: .2, Bell: 1.6, BellRatio: 1.5, Gain: .5, Spread: 12),
            new(Sine, Pitch: 170, PitchTo: 60, At: .12, Decay: .16, Gain: 1),
            ..Ring(980, .18, .18, Glass, at: .12),
        ], Room: .1, Takes: 3),

        new("hero-zudarud-dodge",
        [
            new(Noise, Attack: .01, Decay: .26, BandPass: 3200, BandPassTo: 500, Resonance: 1.4, Gain: 1.1, Width: .7),
            new(Sine, Pitch: 980, PitchTo: 240, Sweep: .2, Decay: .26, Bell: 2, BellRatio: 1.5, Gain: .7, Width: .5, Spread: 14),
            ..Ring(1320, .3, .2, Glass, at: .05, times: 2, every: .07, step: 5),
        ], Room: .2, Takes: 2),

        new("hero-zudarud-dragon",
        [
            new(Saw, Pitch: 62, PitchTo: 130, Sweep: .5, Attack: .12, Hold: .2, Decay: .6, LowPass: 700, LowPassTo: 1900, Drive: 3,
                Vibrato: 1.4, VibratoRate: 23, Gain: 1, Voices: 3, Spread: 24, Width: .5),
            new(Noise, Attack: .15, Decay: .7, BandPass: 500, BandPassTo: 1700, Resonance: 1.6, Gain: .8, Tremolo: .5, TremoloRate: 21, Width: .7),
            new(Sine, Pitch: 48, PitchTo: 36, Decay: .6, Gain: 1.2),
            ..Ring(660, .5, .22, Glass, at: .1),
        ], Room: .3),

        new("hero-zudarud-dragon-out",
        [
            new(Sine, Pitch: 740, PitchTo: 160, At: .9, Attack: .05, Sweep: .6, Decay: .7, Bell: 2, BellRatio: 1.5, Gain: .5, Width: .6, Spread: 16),
            new(Noise, At: .9, Attack: .1, Decay: .7, BandPass: 2400, BandPassTo: 300, Resonance: 2, Gain: .6, Width: .8),
        ], Room: .35),
    ];
}

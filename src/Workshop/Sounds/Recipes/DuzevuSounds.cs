using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Two ways to fly, one to land and a roar.</summary>
internal static class DuzevuSounds
{
    public static readonly Effect[] All =
    [
        new("hero-duzevu-jetpack",
        [
            new(Noise, Decay: 0, LowPass: 900, Tremolo: .25, TremoloRate: 15, Gain: 1.1, Width: .4),
            new(Noise, Decay: 0, BandPass: 2600, Resonance: 1.2, Tremolo: .4, TremoloRate: 10, Gain: .35, Width: .6),
            new(Saw, Pitch: 70, Decay: 0, LowPass: 420, Drive: 2, Gain: .5, Voices: 2),
        ], Loop: 1.4),

        new("hero-duzevu-burn",
        [
            new(Noise, Decay: 0, LowPass: 1500, Drive: 2, Tremolo: .35, TremoloRate: 10, Gain: 1.2, Width: .5),
            new(Dust, Pitch: 140, Decay: 0, BandPass: 1800, Resonance: 1, Gain: .8, Width: .7),
            new(Saw, Pitch: 48, Decay: 0, LowPass: 360, Drive: 3, Gain: .8, Voices: 2),
        ], Loop: 1.6),

        new("hero-duzevu-slam",
        [
            new(Sine, Pitch: 130, PitchTo: 28, Sweep: .22, Decay: .9, Gain: 2, Drive: 2),
            new(Noise, Decay: .4, LowPass: 3200, LowPassTo: 180, Gain: 1.4, Width: .5),
            new(Saw, Pitch: 95, PitchTo: 40, Decay: .2, LowPass: 1100, Drive: 3, Gain: .9),
            new(Dust, Pitch: 70, At: .1, Decay: .8, BandPass: 900, Resonance: 1, Gain: .8, Width: .8),
        ], Room: .25),

        new("hero-duzevu-taunt",
        [
            new(Saw, Pitch: 92, PitchTo: 128, Sweep: .35, Attack: .08, Hold: .45, Decay: .4, BandPass: 620, BandPassTo: 1100,
                Resonance: 2.5, Drive: 3, Vibrato: .8, VibratoRate: 23, Gain: 1.2, Voices: 3),
            new(Saw, Pitch: 61, PitchTo: 74, Sweep: .4, Attack: .08, Hold: .45, Decay: .45, LowPass: 700, Drive: 3, Tremolo: .5, TremoloRate: 27, Gain: 1),
            new(Noise, Attack: .1, Hold: .4, Decay: .4, BandPass: 1500, Resonance: 1, Tremolo: .6, TremoloRate: 27, Gain: .5, Width: .5),
        ], Room: .3),
    ];
}

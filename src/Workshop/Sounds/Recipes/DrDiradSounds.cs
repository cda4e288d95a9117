using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Bubbles, corks and bad temper.</summary>
internal static class DrDiradSounds
{
    public static readonly Effect[] All =
    [
        new("hero-drdirad-splash",
        [
            new(Sine, Pitch: 380, PitchTo: 1050, Sweep: .05, Decay: .09, Gain: 1),
            new(Noise, Decay: .1, BandPass: 1700, BandPassTo: 700, Resonance: 1.4, Gain: .7, Width: .3),
        ], Takes: 3),

        new("hero-drdirad-launch",
        [
            new(Sine, Pitch: 260, PitchTo: 90, Sweep: .05, Decay: .12, Gain: 1.5),
            new(Noise, Decay: .16, BandPass: 1200, BandPassTo: 2600, Resonance: 1.2, Gain: .8, Width: .4),
            new(Sine, Pitch: 900, PitchTo: 1700, Sweep: .2, At: .06, Decay: .2, Bell: 2, BellRatio: 1.5, Gain: .35),
        ], Room: .1),

        new("hero-drdirad-change",
        [
            new(Sine, Pitch: 300, PitchTo: 620, Sweep: .5, Attack: .05, Hold: .35, Decay: .4, Tremolo: .9, TremoloRate: 13, Gain: 1),
            new(Dust, Pitch: 40, Attack: .05, Hold: .4, Decay: .4, BandPass: 900, Resonance: 3, Gain: .9, Width: .5),
            new(Sine, Pitch: 700, PitchTo: 1400, Sweep: .3, At: .55, Decay: .5, Bell: 2, BellRatio: 1.5, Gain: .5, Width: .5),
        ], Room: .2),

        new("hero-drdirad-anger",
        [
            new(Saw, Pitch: 110, PitchTo: 210, Sweep: .6, At: .4, Attack: .1, Hold: .25, Decay: .5, LowPass: 1300, Drive: 3,
                Vibrato: 1.2, VibratoRate: 19, Gain: 1.1, Voices: 3),
            new(Noise, At: .55, Decay: .45, LowPass: 3000, LowPassTo: 400, Gain: 1, Width: .5),
            new(Sine, Pitch: 120, PitchTo: 45, At: .55, Decay: .4, Gain: 1.5),
        ], Room: .22),

        new("hero-drdirad-overcharge",
        [
            new(Saw, Pitch: 180, PitchTo: 1300, Sweep: .55, Hold: .3, Decay: .3, BandPass: 900, BandPassTo: 3200, Resonance: 2, Drive: 2, Gain: .9, Voices: 2),
            new(Dust, Pitch: 260, Hold: .4, Decay: .3, BandPass: 3000, Resonance: 1.2, Gain: .7, Width: .6),
            new(Sine, Pitch: 520, PitchTo: 1800, Sweep: .5, Hold: .35, Decay: .25, Tremolo: .7, TremoloRate: 30, Gain: .5),
        ], Room: .15),
    ];
}

using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Machines that dig below the ground, and those that launch them.</summary>
internal static class ShockerSounds
{
    public static readonly Effect[] All =
    [
        // A drill spins up, and clods fall around it.
        new("shocker-dig",
        [
            new(Saw, Pitch: 90, PitchTo: 170, Attack: .04, Decay: .5, BandPass: 700, BandPassTo: 1500, Resonance: 1.8, Tremolo: .8, TremoloRate: 27, Gain: .9),
            new(Noise, Attack: .05, Decay: .5, BandPass: 500, BandPassTo: 1300, Resonance: 1.4, Gain: 1),
            new(Dust, Pitch: 70, At: .1, Decay: .6, BandPass: 1000, BandPassTo: 350, Resonance: 2, Gain: .9, Width: .7),
        ], Room: .1, Drive: 1.2, Takes: 2),

        // A tube pops, and something heavy whistles away.
        new("spammer-shot",
        [
            new(Sine, Pitch: 210, PitchTo: 64, Sweep: .08, Decay: .22, Gain: 1.3),
            new(Noise, Decay: .12, LowPass: 2400, LowPassTo: 400, Gain: 1),
            new(Sine, Pitch: 420, PitchTo: 960, Sweep: .3, At: .05, Attack: .05, Decay: .35, Bell: 1.4, BellRatio: 1.5, Gain: .35, Width: .5),
        ], Room: .12, Takes: 2),
    ];
}

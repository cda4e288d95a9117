using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Stone vehicles, and their drivers.</summary>
internal static class RaadVehicleSounds
{
    public static readonly Effect[] All =
    [
        // Someone turns into light, glass rings, and far below a stone begins to hum.
        new("raad-pilot",
        [
            new(Sine, Pitch: 330, PitchTo: 1320, Sweep: .5, Attack: .1, Decay: .6, Bell: 1.6, BellRatio: 2.5, Gain: .6, Width: .6),
            new(Noise, Attack: .3, Decay: .5, BandPass: 900, BandPassTo: 4200, Resonance: 2.2, Gain: .5, Width: .8),
            new(Sine, Pitch: 1760, At: .55, Decay: .5, Bell: 1.2, BellRatio: 3.5, Gain: .35),
            new(Saw, Pitch: 46, PitchTo: 92, Sweep: .9, At: .7, Attack: .4, Decay: .7, LowPass: 300, LowPassTo: 900, Tremolo: .4, TremoloRate: 13, Gain: .9),
        ], Room: .3, Drive: 1.1),
    ];
}

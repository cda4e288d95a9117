using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Machines that shake the ground, and a sun that goes out.</summary>
internal static class ParkingYardSounds
{
    public static readonly Effect[] All =
    [
        // A weight is raised, higher and higher, and then hangs there and hums.
        new("seismic-charge",
        [
            new(Saw, Pitch: 48, PitchTo: 132, Sweep: 1.8, Attack: .2, Hold: 1.9, Decay: .25, LowPass: 380, LowPassTo: 1500, Tremolo: .5, TremoloRate: 11,
                Gain: .9, Drive: 1.5, Voices: 2),
            new(Sine, Pitch: 392, PitchTo: 784, Sweep: 1.9, Attack: .5, Hold: 1.4, Decay: .3, Bell: 1.5, BellRatio: 2.3, Gain: .5, Width: .6, Spread: 12),
            ..Ring(150, .16, .7, Stone, times: 6, every: .32, step: 2, hurry: .9),
            new(Dust, Pitch: 24, Attack: .3, Hold: 1.5, Decay: .4, BandPass: 1400, Resonance: 1.8, Gain: .8, Width: .8),
        ], Room: .2),

        // It falls on frozen ground.
        new("seismic-strike",
        [
            .. Crack(2), .. Stones(1.6),
            new(Sine, Pitch: 120, PitchTo: 26, Sweep: .3, Decay: 1.1, Gain: 1.9, Drive: 2),
            new(Noise, Decay: .5, LowPass: 3000, LowPassTo: 150, Gain: 1.5, Drive: 1.5, Width: .6),
            ..Ring(660, .6, .3, Glass, at: .02),
        ], Room: .3, Takes: 2),

        // Everything goes silent, with falling pitch.
        new("eclipse",
        [
            new(Sine, Pitch: 220, PitchTo: 65, Sweep: 1.6, Attack: .3, Hold: .6, Decay: 1.8, Bell: 1.2, BellRatio: 1.5, Gain: 1, Width: .7, Spread: 16),
            new(Noise, Attack: .6, Hold: .2, Decay: 1.8, BandPass: 2400, BandPassTo: 260, Resonance: 1.4, Gain: .9, Width: .9),
            new(Sine, Pitch: 55, Attack: .8, Hold: .6, Decay: 1.6, Gain: 1.2, Drive: 1.5),
        ], Room: .5),
    ];
}

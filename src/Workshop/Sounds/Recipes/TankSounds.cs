using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

internal static class TankSounds
{
    public static readonly Effect[] All =
    [
        new("hero-tank-gun",
        [
            ..Shot(1.8, .8),
            new(Saw, Pitch: 190, PitchTo: 52, Sweep: .09, Bend: 2, Decay: .2, LowPass: 1900, LowPassTo: 300, Drive: 2, Gain: 1.2),
            ..Ring(310, .14, .7, Plate, at: .045), // the breech
            new(Noise, At: .045, Decay: .02, BandPass: 3300, Gain: .9),
        ], Room: .1, Drive: 1.7, Takes: 3),

        new("hero-tank-cannon",
        [
            ..Shot(3.2, .6),
            new(Sine, Pitch: 105, PitchTo: 30, Sweep: .35, Bend: 2, Decay: .8, Gain: 1.7),
            new(Noise, Attack: .004, Decay: .55, BandPass: 420, BandPassTo: 160, Resonance: .7, Gain: 1.8, Width: .4),
            ..Ring(190, .35, .35, Plate),
        ], Room: .3, Drive: 2, Echo: .2, Takes: 2),

        new("hero-tank-gas",
        [
            ..Ring(520, .08, .4, Plate),
            new(Noise, Attack: .05, Hold: .7, Decay: 1.2, BandPass: 3400, BandPassTo: 1300, Resonance: .8, Gain: 1, Width: .7),
            new(Noise, Attack: .1, Hold: .4, Decay: 1.2, LowPass: 700, Vibrato: 4, VibratoRate: 6, Gain: 1.1, Width: .6),
            new(Dust, Pitch: 50, At: .2, Attack: .1, Decay: 1.4, BandPass: 900, Resonance: 3, Gain: .7, Width: .7),
        ], Room: .12),

        new("hero-tank-eject",
        [
            ..Ring(310, .1, .6, Plate),
            new(Noise, At: .06, Attack: .004, Decay: .28, LowPass: 2400, LowPassTo: 300, Gain: 1.3, Drive: 2),
            new(Sine, Pitch: 140, PitchTo: 52, At: .06, Sweep: .14, Decay: .26, Gain: 1.5),
            new(Noise, At: .12, Attack: .08, Decay: .35, BandPass: 420, BandPassTo: 1500, Resonance: 1.3, Gain: 1.1, Width: .4),
        ], Room: .12),
    ];
}

using Quellmarch.Workshop.Sounds.Synthesis;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Layers that many effects share.</summary>
internal static class Ingredients
{
    // The tones in which things ring when they are struck, as multiples of the lowest.
    public static readonly double[] Plate = [1, 1.58, 2.24, 2.92, 3.85], Glass = [1, 2.32, 3.1, 4.25], Bar = [1, 2.76, 5.4], Stone = [1, 1.35, 1.83, 2.4];

    public static IEnumerable<Layer> Ring(
        double pitch, double decay, double gain, double[] tones, double at = 0, int times = 1,
            double every = .1, double step = 0, double fall = 1, double hurry = 1) =>
        tones.Select((tone, i) => new Layer(Sine, pitch * tone, At: at, Decay: decay / Math.Sqrt(tone), Gain: gain / (1 + i * .7), Pan: i % 2 * .3 - .15,
            Times: times, Every: every, Step: step, Fall: fall, Hurry: hurry));

    /// <summary>Size 1 is a hand grenade, 3 a warehouse.</summary>
    public static Layer[] Blast(double size) =>
    [
        new(Noise, Decay: .05, HighPass: 1200, LowPass: 7000, Gain: .5),
        new(Noise, Decay: .45 * size, LowPass: 4200 / Math.Pow(size, 1.3), LowPassTo: 110, Bend: 2.5, Gain: 2.2, Drive: 1.5, Width: .5),
        new(Sine, Pitch: 150 / Math.Sqrt(size), PitchTo: 30, Sweep: .25 * size, Bend: 2.5, Decay: .5 * size, Gain: 1.2),
        new(Noise, At: .03 * size, Attack: .04, Decay: .9 * size, BandPass: 420, BandPassTo: 160, Resonance: .6, Gain: .9, Width: .7),
        new(Dust, Pitch: 55, At: .12 * size, Attack: .05, Decay: .8 * size, BandPass: 1300 / size, BandPassTo: 500 / size, Resonance: 2, Gain: .7, Width: .8),
    ];

    /// <summary>The shot of a gun: crack, body, kick, tail.</summary>
    public static Layer[] Shot(double weight, double brightness, int times = 1, double every = .1) =>
    [
        new(Noise, Decay: .025, HighPass: 2200, LowPass: 9000, Gain: .7 * brightness, Times: times, Every: every, Disorder: .04),
        new(Noise, Decay: .13 * weight, LowPass: 4800 * brightness / Math.Sqrt(weight), LowPassTo: 500 / weight, Bend: 2, Gain: 1.7, Drive: 1,
            Times: times, Every: every, Disorder: .04),
        new(Sine, Pitch: 210 / weight, PitchTo: 48, Sweep: .07 * weight, Bend: 2, Decay: .14 * weight, Gain: .5, Times: times, Every: every, Disorder: .04),
        new(Noise, At: .015, Attack: .01, Decay: .3 * weight, BandPass: 700 / weight, Resonance: .6, Gain: .3, Width: .6, Times: times, Every: every),
    ];
}

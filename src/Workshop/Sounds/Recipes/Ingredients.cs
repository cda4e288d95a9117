using Quellmarch.Workshop.Sounds.Synthesis;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Layers that many effects share.</summary>
internal static class Ingredients
{
    // The pitches at which different things ring when struck, as multiples of the lowest.
    public static readonly double[] Plate = [1, 1.58, 2.24, 2.92, 3.85], Glass = [1, 2.32, 3.1, 4.25], Bar = [1, 2.76, 5.4], Stone = [1, 1.35, 1.83, 2.4];

    public static IEnumerable<Layer> Ring(
        double pitch, double decay, double gain, double[] tones, double at = 0, int times = 1,
            double every = .1, double step = 0, double fall = 1, double hurry = 1) =>
        tones.Select((tone, i) => new Layer(Sine, pitch * tone, At: at, Decay: decay / Math.Sqrt(tone), Gain: gain / (1 + i * .7), Pan: i % 2 * .3 - .15,
            Times: times, Every: every, Step: step, Fall: fall, Hurry: hurry));

    /// <summary>
    /// Fire: crack, body, pressure, smoke. Add <see cref="Clods"/> or <see cref="Scrap"/> for the debris. Size 1 is a hand
    /// grenade, 3 a warehouse.
    /// </summary>
    public static Layer[] Blast(double size) =>
    [
        new(Noise, Decay: .05 + .03 * size, HighPass: 1800, LowPass: 14000, LowPassTo: 5000, Gain: 1.2, Width: .2),
        new(Noise, At: .006 * size, Decay: .42 * size, LowPass: 6000 / Math.Sqrt(size), LowPassTo: 170, Bend: 2.5, Gain: 2.2, Drive: 1.5, Width: .5),
        new(Sine, Pitch: 150 / Math.Sqrt(size), PitchTo: 30, Sweep: .25 * size, Bend: 2.5, Decay: .5 * size, Gain: 1),
        new(Noise, At: .04 * size, Attack: .04, Decay: .9 * size, BandPass: 700, BandPassTo: 220, Resonance: .6, Gain: 1, Width: .7),
    ];

    /// <summary>Breaking rock. Small speakers can't play a deep thud, but they can play this.</summary>
    public static Layer[] Crack(double size) =>
    [
        new(Noise, Decay: .02, HighPass: 1600, LowPass: 12000, Gain: 2.2, Times: 3, Every: .03 + .01 * size, Fall: .8, Disorder: .8, Width: .3),
        new(Noise, Decay: .1 + .06 * size, BandPass: 2400, BandPassTo: 800, Resonance: .8, Gain: 2.4, Drive: 1, Width: .3),
        .. Ring(430 / Math.Sqrt(size), .12 + .04 * size, .8, Stone),
    ];

    /// <summary>Falling stones, the small ones last.</summary>
    public static Layer[] Stones(double size) =>
    [
        new(Noise, At: .28 * size, Decay: .05, BandPass: 1300, BandPassTo: 700, Resonance: 1.8, Gain: 2.4, Width: .7,
            Times: 3 + (int)(size * 3), Every: .08 + .03 * size, Fall: .93, Disorder: .9),
        new(Sine, Pitch: 640, At: .3 * size, Decay: .06, Bell: 1.6, BellRatio: 1.35, Gain: .9, Width: .8,
            Times: 4 + (int)(size * 3), Every: .07 + .03 * size, Step: .9, Fall: .93, Disorder: .9),
        new(Dust, Pitch: 90, At: .25 * size, Attack: .1 * size, Decay: .8 * size, BandPass: 3200, BandPassTo: 1700, Resonance: 1.6, Gain: 1.3, Width: .9),
    ];

    /// <summary>Falling earth: first a shower, then lumps.</summary>
    public static Layer[] Clods(double size) =>
    [
        new(Dust, Pitch: 130, At: .18 * size, Attack: .12 * size, Decay: .9 * size, BandPass: 2600, BandPassTo: 900, Resonance: 1.4, Gain: 1, Width: .9),
        new(Noise, At: .3 * size, Decay: .07, BandPass: 620, BandPassTo: 260, Resonance: 1.6, Gain: 1.5, Width: .6,
            Times: 3 + (int)(size * 2), Every: .09 + .05 * size, Fall: .84, Disorder: .9),
    ];

    /// <summary>Falling sheets of metal and screws.</summary>
    public static Layer[] Scrap(double size) =>
    [
        new(Sine, Pitch: 1150, At: .22 * size, Decay: .22, Bell: 3, BellRatio: 1.47, Gain: .55, Width: .6,
            Times: 3 + (int)(size * 2), Every: .08 + .04 * size, Step: -1.1, Fall: .86, Disorder: .9),
        new(Sine, Pitch: 2700, At: .3 * size, Decay: .08, Bell: 1, BellRatio: 1.76, Gain: .25, Width: .9,
            Times: 5 + (int)(size * 3), Every: .05 + .03 * size, Step: -.8, Fall: .9, Disorder: .9),
        new(Noise, At: .22 * size, Decay: .05, BandPass: 2400, Gain: .8, Width: .5, Times: 3 + (int)(size * 2), Every: .08 + .04 * size, Fall: .86,
            Disorder: .9),
    ];

    /// <summary>Escaping energy: a snap, a tone that falls apart, and sparks. Nothing burns.</summary>
    public static Layer[] Burst(double size) =>
    [
        new(Noise, Decay: .05, HighPass: 2200, LowPass: 7000, Gain: .7),
        new(Saw, Pitch: 1900, PitchTo: 70, Sweep: .16 * size, Bend: 2.5, Attack: .004, Hold: .05, Decay: .6 * size, LowPass: 4500, LowPassTo: 900, Drive: 1,
            Gain: 1, Voices: 2, Spread: 40, Width: .5),
        new(Sine, Pitch: 190 / Math.Sqrt(size), PitchTo: 38, Sweep: .2 * size, Bend: 2, Decay: .4 * size, Bell: 1.2, BellRatio: .5, Gain: .8),
        new(Noise, At: .02, Attack: .02 * size, Decay: .5 * size, BandPass: 3600, BandPassTo: 700, Resonance: 1.6, Tremolo: .7, TremoloRate: 43, Gain: 1.3,
            Width: .8),
        new(Dust, Pitch: 90, At: .1 * size, Attack: .02, Decay: .9 * size, BandPass: 4400, Resonance: .8, Gain: 1.4, Width: .9),
    ];

    /// <summary>Bursting slime: a wet slap, a belch, and drops that fall back.</summary>
    public static Layer[] Splat(double size) =>
    [
        new(Noise, Decay: .06, BandPass: 2400, BandPassTo: 900, Resonance: 1, Gain: 1.5),
        new(Noise, At: .015, Attack: .01, Decay: .3 * size, BandPass: 1500, BandPassTo: 260, Resonance: 3.5, Vibrato: 5, VibratoRate: 17, Gain: 2.2, Width: .4),
        new(Sine, Pitch: 90 / Math.Sqrt(size), PitchTo: 260 / Math.Sqrt(size), Sweep: .12 * size, Decay: .26 * size, Bell: .8, BellRatio: .5, Gain: 1.3),
        new(Sine, Pitch: 420, PitchTo: 980, At: .2 * size, Sweep: .04, Attack: .004, Decay: .07, Gain: .6, Width: .8,
            Times: 4 + (int)(size * 3), Every: .06 + .03 * size, Step: 1.3, Fall: .9, Disorder: .95),
        new(Noise, At: .24 * size, Decay: .06, BandPass: 1700, BandPassTo: 600, Resonance: 4, Gain: 1, Width: .7, Times: 3 + (int)(size * 2), Every: .1,
            Fall: .85, Disorder: .9),
    ];

    /// <summary>A gunshot: crack, body, kick, tail.</summary>
    public static Layer[] Shot(double weight, double brightness, int times = 1, double every = .1) =>
    [
        new(Noise, Decay: .025, HighPass: 2200, LowPass: 9000, Gain: .7 * brightness, Times: times, Every: every, Disorder: .04),
        new(Noise, Decay: .13 * weight, LowPass: 4800 * brightness / Math.Sqrt(weight), LowPassTo: 500 / weight, Bend: 2, Gain: 1.7, Drive: 1,
            Times: times, Every: every, Disorder: .04),
        new(Sine, Pitch: 210 / weight, PitchTo: 48, Sweep: .07 * weight, Bend: 2, Decay: .14 * weight, Gain: .5, Times: times, Every: every, Disorder: .04),
        new(Noise, At: .015, Attack: .01, Decay: .3 * weight, BandPass: 700 / weight, Resonance: .6, Gain: .3, Width: .6, Times: times, Every: every),
    ];
}

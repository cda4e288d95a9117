using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Everything that the player calls from orbit. Each has one sound for its approach and another for its arrival.</summary>
internal static class OrbitSounds
{
    public static readonly Effect[] All =
    [
        // A strike: three rising beacon calls, then a rain of whistles.
        new("strike-call",
        [
            new(Saw, Pitch: 330, Attack: .005, Hold: .07, Decay: .12, LowPass: 5, Gain: .6, Times: 3, Every: .15, Step: 5, Voices: 2, Spread: 12, Width: .4),
            new(Noise, At: .45, Attack: .3, Decay: .9, BandPass: 2400, BandPassTo: 500, Resonance: 3, Gain: 1, Width: .8),
            new(Sine, Pitch: 1500, PitchTo: 420, At: .45, Attack: .1, Sweep: .9, Decay: .9, Gain: .35, Times: 4, Every: .13, Step: -2, Width: .7, Vibrato: .3),
        ], Room: .22, Drive: 1.3),

        new("strike-thunder",
        [
            .. Blast(2),
            new(Noise, At: .2, Attack: .1, Decay: 2.2, BandPass: 260, BandPassTo: 120, Resonance: .8, Gain: 1.4, Width: .9),
            new(Dust, Pitch: 14, At: .2, Decay: 2.2, LowPass: 900, Gain: 1.6, Width: .9),
        ], Room: .3, Drive: 2),

        // Titans: a war horn, then steps that shake the ground.
        new("titan-call",
        [
            new(Saw, Pitch: 73, PitchTo: 78, Attack: .08, Hold: .5, Decay: .6, LowPass: 9, LowPassTo: 4, Gain: .9, Voices: 3, Spread: 18, Width: .5),
            new(Saw, Pitch: 110, Attack: .12, Hold: .45, Decay: .6, LowPass: 7, LowPassTo: 3, Gain: .6, Voices: 2, Spread: 14, Width: .5),
            new(Saw, Pitch: 220, PitchTo: 234, At: .08, Attack: .1, Hold: .45, Decay: .6, BandPass: 900, Resonance: 1, Gain: 1.6, Voices: 2, Width: .6),
        ], Room: .3, Drive: 1.8),

        new("titan-blow",
        [
            .. Crack(1.4), .. Blast(1.8), .. Clods(1.8),
            new(Sine, Pitch: 90, PitchTo: 24, Sweep: .5, Bend: 2, Decay: 1.3, Gain: .9),
        ], Room: .28, Drive: 2.4, Takes: 2),

        // Frost: falling glass, then ice that grows and cracks.
        new("frost-fall",
        [
            .. Ring(1320, .5, .3, Glass, times: 7, every: .07, step: -2.2, fall: .97),
            new(Noise, Attack: .3, Decay: .4, BandPass: 4200, BandPassTo: 1500, Resonance: 2, Gain: .6, Width: .8),
        ], Room: .3),

        new("frost-burst",
        [
            new(Noise, Decay: .35, BandPass: 3000, BandPassTo: 700, Resonance: .8, Gain: 1.5, Width: .7),
            new(Sine, Pitch: 180, PitchTo: 42, Decay: .5, Gain: 1.7),
            new(Dust, Pitch: 90, At: .05, Decay: 1.1, BandPass: 3600, BandPassTo: 1700, Resonance: 6, Gain: 1.4, Width: .9),
            .. Ring(620, .9, .4, Glass, at: .04, times: 5, every: .09, step: -4, fall: .8),
        ], Room: .32, Drive: 1.2),

        // Capsules: the air that they tear, at a pitch that depends on their cargo, and how they hit the ground.
        Fall("gun-fall", 210), Fall("accumulator-fall", 330), Fall("bollard-fall", 500), Fall("mines-fall", 150), Fall("pod-fall", 120),
        new("gun-landing",
        [
            .. Blast(.9), .. Ring(150, .4, .8, Plate),
            new(Noise, At: .3, Decay: .05, BandPass: 1800, Gain: 1, Times: 3, Every: .09),
            .. Ring(420, .1, .5, Plate, at: .3, times: 3, every: .09, step: 3),
        ], Room: .15, Drive: 1.8),
        new("accumulator-landing",
        [
            new(Sine, Pitch: 120, PitchTo: 46, Decay: .4, Gain: 1.8), new(Noise, Decay: .2, LowPass: 1800, LowPassTo: 200, Gain: 1.3),
            new(Sine, Pitch: 196, PitchTo: 392, At: .12, Attack: .3, Sweep: .5, Hold: .2, Decay: .7, Bell: 1.4, BellRatio: 2, Gain: .9, Voices: 2, Width: .4),
            new(Saw, Pitch: 98, PitchTo: 196, At: .12, Attack: .3, Sweep: .5, Decay: .7, LowPass: 900, Gain: .4, Tremolo: .5, TremoloRate: 22),
        ], Room: .2, Drive: 1.2),
        new("bollard-landing",
        [
            new(Noise, Decay: .05, HighPass: 900, LowPass: 6000, Gain: 1), new(Sine, Pitch: 170, PitchTo: 55, Decay: .25, Gain: 1.6),
            .. Ring(520, .6, .7, Bar), .. Ring(780, .25, .3, Bar, at: .16),
        ], Room: .14, Drive: 1.4),
        new("mines-landing",
        [
            new(Sine, Pitch: 130, PitchTo: 50, Decay: .25, Gain: 1.6), new(Noise, Decay: .12, LowPass: 1400, LowPassTo: 250, Gain: 1.2),
            new(Dust, Pitch: 70, At: .14, Decay: .5, BandPass: 1900, Resonance: 4, Gain: 1.2, Width: .6),
            new(Saw, Pitch: 880, At: .3, Hold: .03, Decay: .05, LowPass: 4, Gain: .35, Times: 2, Every: .12),
        ], Room: .1, Drive: 1.3),

        new("mine-dig",
        [
            new(Noise, Decay: .07, BandPass: 900, BandPassTo: 400, Gain: 1.2, Times: 5, Every: .08, Disorder: .3),
            new(Dust, Pitch: 130, Hold: .2, Decay: .3, BandPass: 1300, Resonance: 1.4, Gain: .8, Width: .5),
        ], Room: .06, Takes: 2),
        new("mine-clone",
        [
            new(Sine, Pitch: 220, PitchTo: 700, Sweep: .3, Attack: .02, Decay: .35, Bell: 2, BellRatio: 1.5, Gain: .8),
            new(Noise, At: .28, Decay: .12, BandPass: 1500, BandPassTo: 600, Gain: 1.2),
            new(Sine, Pitch: 300, PitchTo: 140, At: .28, Decay: .15, Gain: 1.1),
        ], Room: .1, Takes: 2),
        new("bollard-rise",
        [
            new(Saw, Pitch: 90, PitchTo: 260, Attack: .02, Sweep: .35, Hold: .2, Decay: .15, LowPass: 1400, Gain: .6, Voices: 2, Width: .3),
            .. Ring(700, .3, .5, Bar, at: .36),
            new(Noise, Attack: .05, Hold: .2, Decay: .15, BandPass: 1600, Gain: .4),
        ], Room: .1),
        new("bollard-shock",
        [
            new(Dust, Pitch: 320, Hold: .2, Decay: .35, BandPass: 2600, Resonance: .9, Gain: 1.1, Width: .7),
            new(Saw, Pitch: 62, Hold: .25, Decay: .25, BandPass: 900, Drive: 5, Tremolo: .9, TremoloRate: 48, Gain: 1.1),
            new(Sine, Pitch: 190, PitchTo: 50, Decay: .3, Gain: 1.3),
            new(Noise, Decay: .04, HighPass: 1800, Gain: 1, Times: 5, Every: .06, Disorder: .8, Width: .8),
        ], Room: .12, Drive: 1.8, Takes: 2),

        // The brothers' mortar: a cork and a long breath.
        new("mortar-lob",
        [
            new(Sine, Pitch: 240, PitchTo: 70, Sweep: .08, Decay: .22, Gain: 2),
            new(Noise, Decay: .1, BandPass: 620, BandPassTo: 260, Resonance: 1.4, Gain: 1.8, Drive: 1),
            new(Noise, At: .05, Attack: .05, Decay: .7, BandPass: 800, BandPassTo: 2300, Resonance: 2, Gain: .35, Width: .4),
            .. Ring(310, .3, .35, Bar),
        ], Room: .14, Drive: 1.5, Takes: 3),
        new("mortar-brothers",
        [
            new(Saw, Pitch: 147, Attack: .01, Hold: .1, Decay: .14, LowPass: 6, Gain: .8, Times: 3, Every: .17, Step: 4, Voices: 3, Spread: 10, Width: .4),
            new(Noise, Decay: .09, BandPass: 1700, Gain: .9, Times: 6, Every: .085, Fall: .95),
            new(Sine, Pitch: 110, PitchTo: 60, At: .5, Decay: .4, Gain: 1.4),
        ], Room: .2, Drive: 1.4),

        // The surge: the ground opens with a chord, and crystals run up a scale.
        new("surge-burst",
        [
            new(Sine, Pitch: 98, PitchTo: 196, Attack: .02, Sweep: .3, Decay: .9, Bell: 1.5, BellRatio: 2, Gain: 1.2, Voices: 2, Width: .4),
            .. Ring(392, .9, .5, Glass),
            new(Noise, Decay: .6, BandPass: 700, BandPassTo: 3000, Resonance: 1, Gain: .9, Width: .8),
            new(Sine, Pitch: 140, PitchTo: 45, Decay: .4, Gain: 1.4),
        ], Room: .28, Drive: 1.2),
        new("surge-travel",
        [
            .. Ring(523, .35, .5, Glass, at: .7, times: 9, every: .11, step: 2, fall: .97, hurry: .95),
            new(Noise, At: .7, Attack: .8, Decay: .2, BandPass: 900, BandPassTo: 3600, Resonance: 2, Gain: .4, Width: .6),
            new(Sine, Pitch: 1046, At: 1.7, Decay: .8, Bell: 1.2, BellRatio: 2, Gain: .7),
        ], Room: .3),

        new("meteorite-fall",
        [
            new(Noise, Attack: .5, Decay: .3, BandPass: 700, BandPassTo: 220, Resonance: .7, Gain: 1.6, Width: .6),
            new(Saw, Pitch: 240, PitchTo: 60, Attack: .4, Sweep: .7, Decay: .3, LowPass: 700, Gain: .7, Voices: 3, Spread: 30, Width: .6),
            new(Dust, Pitch: 60, Attack: .4, Decay: .4, BandPass: 1500, Gain: .7, Width: .8),
        ], Room: .16, Drive: 1.6),
        new("meteorite-impact",
        [
            .. Crack(1.6), .. Blast(2.1), .. Stones(1.9),
            new(Dust, Pitch: 24, At: .15, Decay: 1.6, BandPass: 900, BandPassTo: 400, Resonance: 2, Gain: 1.4, Width: .9),
        ], Room: .26, Drive: 2.2),

        new("pod-landing",
        [
            .. Blast(1.5), .. Ring(105, .6, 1, Plate),
            new(Noise, At: .2, Attack: .05, Decay: .6, HighPass: 1500, LowPass: 6000, LowPassTo: 2000, Gain: .5, Width: .6),
        ], Room: .2, Drive: 2),
        new("pod-crack",
        [
            new(Noise, Decay: .06, HighPass: 900, Gain: 1.2), .. Ring(340, .35, .8, Plate, times: 4, every: .07, step: 3, fall: .85),
            new(Noise, At: .02, Decay: .5, BandPass: 1900, BandPassTo: 500, Gain: 1, Width: .7), new(Sine, Pitch: 160, PitchTo: 50, Decay: .3, Gain: 1.4),
        ], Room: .18, Drive: 1.7),
    ];

    private static Effect Fall(string name, double pitch) => new(name,
    [
        new(Noise, Attack: .45, Decay: .25, BandPass: pitch * 7, BandPassTo: pitch * 3, Resonance: 1.4, Gain: 1, Width: .5),
        new(Saw, Pitch: pitch * 2, PitchTo: pitch, Attack: .35, Sweep: .6, Decay: .2, LowPass: 5, LowPassTo: 9, Gain: .5, Voices: 2, Spread: 20, Width: .4),
    ], Room: .12, Drive: 1.3);
}

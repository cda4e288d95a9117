using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The machines' bridges, doors and factories.</summary>
internal static class PeripheralWorkSounds
{
    public static readonly Effect[] All =
    [
        // Bolts are drawn, and a motor takes up the load.
        new("bridge-start",
        [
            ..Ring(190, .3, .8, Plate, times: 2, every: .16, step: 3),
            new(Noise, Decay: .1, LowPass: 2600, LowPassTo: 400, Gain: 1.3, Times: 2, Every: .16),
            new(Saw, Pitch: 48, PitchTo: 118, Sweep: .6, At: .25, Attack: .15, Decay: .7, LowPass: 900, Gain: .9, Width: .4),
        ], Room: .18, Drive: 1.2),

        // One plate after another locks into place, with a clank for each step.
        new("bridge-grow",
        [
            new(Saw, Pitch: 116, Decay: 0, LowPass: 700, Gain: .35, Voices: 2, Spread: 8, Width: .4, Tremolo: .4, TremoloRate: 8),
            new(Noise, Decay: 0, BandPass: 900, Resonance: 1, Gain: .3, Tremolo: .5, TremoloRate: 8, Width: .5),
            new(Noise, Decay: .07, LowPass: 2200, LowPassTo: 300, Gain: 1.3, Times: 2, Every: .5),
            ..Ring(240, .22, .6, Plate, times: 2, every: .5),
        ], Room: .12, Loop: 1),

        // The head hits the other side.
        new("bridge-end",
        [
            new(Sine, Pitch: 110, PitchTo: 36, Sweep: .15, Decay: .6, Gain: 1.3),
            new(Noise, Decay: .25, LowPass: 2400, LowPassTo: 200, Gain: 1.5),
            ..Ring(130, .8, .8, Plate),
            new(Sine, Pitch: 660, At: .35, Decay: .4, Bell: 1, BellRatio: 2, Gain: .3, Times: 2, Every: .14, Step: 5),
        ], Room: .25, Drive: 1.3),

        new("door-open",
        [
            new(Noise, Attack: .02, Decay: .5, BandPass: 1100, BandPassTo: 2600, Resonance: 1.2, Gain: 1, Width: .5),
            new(Saw, Pitch: 70, PitchTo: 150, Attack: .05, Decay: .55, LowPass: 800, Gain: .8),
            ..Ring(300, .3, .4, Plate, at: .5),
        ], Room: .18),

        new("door-close",
        [
            new(Saw, Pitch: 150, PitchTo: 60, Attack: .04, Decay: .5, LowPass: 800, Gain: .8),
            new(Noise, Attack: .02, Decay: .4, BandPass: 2400, BandPassTo: 900, Resonance: 1.2, Gain: .7, Width: .5),
            new(Noise, At: .5, Decay: .18, LowPass: 2000, LowPassTo: 200, Gain: 1.7),
            ..Ring(170, .5, .8, Plate, at: .5),
        ], Room: .2, Drive: 1.2),

        // Power comes back, and everything snaps into place.
        new("rebuild",
        [
            new(Saw, Pitch: 60, PitchTo: 420, Sweep: .5, Attack: .1, Decay: .6, BandPass: 900, BandPassTo: 2200,
                Resonance: 1.2, Gain: .9, Width: .5, Spread: 10),
            new(Dust, Pitch: 80, Attack: .05, Decay: .6, BandPass: 2400, Resonance: 2, Gain: .8, Width: .8),
            new(Noise, At: .5, Decay: .2, LowPass: 3000, LowPassTo: 250, Gain: 1.4),
            ..Ring(210, .7, .7, Plate, at: .5, times: 3, every: .07, step: 4),
        ], Room: .25, Drive: 1.2),
    ];
}

using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

internal static class SpaceshipSounds
{
    public static readonly Effect[] All =
    [
        new("hero-spaceship-gun",
        [
            new(Saw, Pitch: 980, PitchTo: 260, Sweep: .06, Decay: .09, LowPass: 3600, LowPassTo: 900, Gain: .7, Width: .3),
            new(Noise, Decay: .05, BandPass: 2600, Gain: .8),
            new(Sine, Pitch: 240, PitchTo: 90, Decay: .08, Gain: .9),
        ], Room: .05, Takes: 3),

        // Steps, a jet that revs up, and the canopy that closes.
        new("hero-spaceship-arrival",
        [
            new(Noise, Decay: .05, LowPass: 900, Gain: .9, Times: 4, Every: .12),
            new(Noise, At: .5, Attack: .05, Hold: .25, Decay: .4, BandPass: 700, BandPassTo: 2600, Resonance: .8, Gain: 1.2, Width: .5),
            new(Saw, Pitch: 90, PitchTo: 260, At: .5, Attack: .05, Hold: .3, Decay: .4, LowPass: 900, Gain: .6, Voices: 2, Spread: 18),
            ..Ring(420, .14, .5, Plate, times: 2, every: .45),
            new(Sine, Pitch: 330, PitchTo: 990, At: 1.75, Sweep: .2, Decay: .6, Bell: 2, BellRatio: 1.5, Gain: .8, Width: .5, Spread: 10),
        ], Room: .16),

        new("hero-spaceship-target",
        [
            new(Sine, Pitch: 1250, Decay: .07, Bell: 1, BellRatio: 2, Gain: .7, Times: 3, Every: .09),
            new(Sine, Pitch: 1870, At: .3, Decay: .22, Bell: 1, BellRatio: 2, Gain: .6),
        ], Room: .08),

        new("hero-spaceship-beam",
        [
            new(Saw, Pitch: 820, PitchTo: 95, Sweep: .35, Bend: 2, Decay: .7, LowPass: 4600, LowPassTo: 600, Gain: 1, Voices: 2, Spread: 18, Width: .5),
            new(Noise, Decay: .6, BandPass: 2400, BandPassTo: 300, Gain: 1.2, Width: .5),
            new(Sine, Pitch: 170, PitchTo: 32, Sweep: .3, Decay: .9, Gain: 1.7),
        ], Room: .25, Drive: 1.6),

        new("hero-spaceship-repair-start",
        [
            new(Sine, Pitch: 520, PitchTo: 1040, Sweep: .12, Decay: .2, Bell: 1.4, BellRatio: 2, Gain: .7),
            new(Dust, Pitch: 90, At: .3, Attack: .05, Hold: 1.1, Decay: .4, BandPass: 3400, Resonance: 1.6, Gain: .8, Width: .5),
            new(Noise, At: .3, Attack: .05, Hold: 1.1, Decay: .3, HighPass: 3000, Tremolo: .9, TremoloRate: 17, Gain: .35, Width: .5),
        ]),

        new("hero-spaceship-repair-end",
        [
            new(Sine, Pitch: 780, Decay: .16, Bell: 1.2, BellRatio: 2, Gain: .7),
            new(Sine, Pitch: 1170, At: .12, Decay: .35, Bell: 1.2, BellRatio: 2, Gain: .7),
        ], Room: .1),

        new("hero-spaceship-harden-start",
        [
            new(Saw, Pitch: 130, PitchTo: 390, Sweep: .7, Attack: .1, Hold: .5, Decay: .3, LowPass: 1900, Gain: .6, Voices: 2, Spread: 16, Width: .5),
            new(Dust, Pitch: 70, Attack: .1, Hold: .5, Decay: .3, BandPass: 2600, Resonance: 2, Gain: .9, Width: .6),
        ], Room: .1),

        new("hero-spaceship-harden-end",
        [
            ..Ring(620, .3, .7, Plate),
            new(Sine, Pitch: 310, PitchTo: 930, Sweep: .2, Decay: .5, Bell: 2, BellRatio: 1.5, Gain: .7, Width: .4),
        ], Room: .2),

        new("hero-spaceship-blast",
        [
            ..Blast(2), ..Scrap(2),
            new(Saw, Pitch: 640, PitchTo: 60, At: .1, Sweep: 1, Decay: 1.1, LowPass: 1700, LowPassTo: 300, Gain: .6, Voices: 2, Spread: 20, Width: .5),
        ], Room: .28, Drive: 2),
    ];
}

using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The squads' ship, which is heavy and in no hurry.</summary>
internal static class ArmySpaceshipSounds
{
    public static readonly Effect[] All =
    [
        new("spaceship-travel",
        [
            new(Noise, Attack: .5, Hold: .5, Decay: 1.6, BandPass: 260, BandPassTo: 900, Resonance: .9, Gain: 1.2, Width: .8),
            new(Saw, Pitch: 62, PitchTo: 88, Sweep: 1.2, Attack: .4, Hold: .6, Decay: 1.4, LowPass: 600, Gain: .8, Voices: 3, Spread: 14, Width: .6),
        ], Room: .3),

        new("spaceship-thrusters",
        [
            new(Noise, Attack: .25, Hold: 1, Decay: 1.1, LowPass: 1800, LowPassTo: 500, Gain: 1.2, Width: .7),
            new(Saw, Pitch: 96, PitchTo: 58, Sweep: 1.8, Attack: .2, Hold: 1, Decay: .9, LowPass: 700, Gain: .7, Voices: 2, Spread: 12),
        ], Room: .2),

        new("spaceship-landed",
        [
            new(Sine, Pitch: 110, PitchTo: 38, Sweep: .2, Decay: .5, Gain: 1.4),
            new(Noise, Decay: .3, LowPass: 1500, LowPassTo: 300, Gain: 1),
            new(Noise, At: .25, Attack: .1, Decay: .9, HighPass: 1800, Gain: .5, Width: .6),
            ..Ring(210, .5, .4, Bar),
        ], Room: .25),

        new("spaceship-ramp",
        [
            new(Saw, Pitch: 130, PitchTo: 95, Sweep: .7, Attack: .05, Hold: .5, Decay: .15, LowPass: 1300, Gain: .7),
            new(Noise, Attack: .05, Hold: .5, Decay: .2, BandPass: 2400, Resonance: 1.2, Gain: .5),
            new(Sine, At: .72, Pitch: 150, PitchTo: 55, Sweep: .1, Decay: .25, Gain: 1.2),
            new(Noise, At: .72, Decay: .12, LowPass: 2400, Gain: .9),
        ], Room: .2),
    ];
}

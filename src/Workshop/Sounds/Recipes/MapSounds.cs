using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The stages of the campaign map.</summary>
internal static class MapSounds
{
    public static readonly Effect[] All =
    [
        // A stamp comes down on the marker, and its stars ring.
        new("stage-won",
        [
            new(Sine, Pitch: 190, PitchTo: 70, Decay: .16, Gain: 1.3),
            new(Noise, Decay: .05, LowPass: 2200, LowPassTo: 600, Gain: .9),
            ..Ring(660, .5, .4, Bar, at: .16, times: 3, every: .09, step: 4, fall: .95),
        ], Room: .15),

        // The next stage rises out of the ground.
        new("stage-open",
        [
            new(Noise, Attack: .1, Decay: .16, BandPass: 500, BandPassTo: 2400, Resonance: 1.2, Gain: .6, Width: .4),
            new(Triangle, Pitch: 220, PitchTo: 440, Sweep: .16, Attack: .02, Decay: .24, Gain: .9),
            ..Ring(880, .5, .35, Glass, at: .2),
        ], Room: .15),

        // A flag is stuck into the map.
        new("stage-chosen",
        [
            new(Noise, Decay: .03, LowPass: 1800, Gain: 1),
            new(Sine, Pitch: 260, PitchTo: 120, Sweep: .03, Decay: .1, Gain: 1.1),
            new(Triangle, Pitch: 392, At: .05, Attack: .002, Decay: .2, Gain: .5),
            new(Triangle, Pitch: 587, At: .11, Attack: .002, Decay: .26, Gain: .45),
        ], Room: .1),

        // Two horns and a drum: off we go.
        new("stage-start",
        [
            new(Sine, Pitch: 120, PitchTo: 50, Decay: .3, Gain: 1.4, Times: 2, Every: .18),
            new(Noise, Decay: .06, LowPass: 1500, Gain: .8, Times: 2, Every: .18),
            new(Pulse, Pitch: 294, At: .02, Attack: .02, Hold: .1, Decay: .16, LowPass: 1500, Gain: .5),
            new(Pulse, Pitch: 440, At: .2, Attack: .02, Hold: .26, Decay: .4, LowPass: 1900, Gain: .5),
            new(Triangle, Pitch: 220, At: .2, Attack: .02, Hold: .26, Decay: .4, Gain: .6),
        ], Room: .25),

        // A medal is pinned on, and the reward rolls in.
        new("claim",
        [
            new(Sine, Pitch: 220, PitchTo: 90, Decay: .12, Gain: 1.1),
            new(Noise, Decay: .02, BandPass: 2600, Gain: .5),
            ..Ring(784, .5, .4, Bar, at: .05, times: 3, every: .07, step: 5, fall: .95),
            ..Ring(1240, .3, .3, Bar, at: .3, times: 4, every: .05, step: 1, fall: .9),
        ], Room: .15),

        // The ship leaves the ground behind, and space opens.
        new("planets-open",
        [
            new(Noise, Attack: .5, Decay: .7, BandPass: 300, BandPassTo: 1900, Sweep: .8, Resonance: 1, Gain: .7, Width: .5),
            new(Sine, Pitch: 70, PitchTo: 150, Sweep: .8, Attack: .3, Decay: .6, Gain: 1),
            ..Ring(587, .4, .7, Glass, at: .65, times: 3, every: .11, step: 5, fall: .8),
        ], Room: .4),

        // Down again, with a soft landing.
        new("planet-land",
        [
            new(Noise, Attack: .15, Decay: .9, BandPass: 1900, BandPassTo: 260, Sweep: .8, Resonance: 1, Gain: .7, Width: .5),
            new(Sine, Pitch: 170, PitchTo: 60, Sweep: .8, Attack: .1, Decay: .8, Gain: 1),
            new(Sine, Pitch: 110, PitchTo: 46, Sweep: .12, At: .86, Decay: .25, Gain: 1.1),
        ], Room: .3),

        // A bolt that doesn't move, rattled twice.
        new("planet-locked",
        [
            new(Noise, Decay: .035, BandPass: 1300, Resonance: 2, Gain: 1, Times: 2, Every: .11),
            new(Pulse, Pitch: 131, Decay: .09, LowPass: 900, Gain: .8, Times: 2, Every: .11, Step: -1),
            ..Ring(330, .3, .18, Bar, at: .01, times: 2, every: .11),
        ], Room: .08),
    ];
}

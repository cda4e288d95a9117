using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>A flying office: a filing cabinet the size of a house, with jets, a stamp and an opinion. All its sounds are deep and slow.</summary>
internal static class ClerkZeroSounds
{
    public static readonly Effect[] All =
    [
        new("clerk-sinking",
        [
            new(Noise, Attack: .4, Hold: .7, Decay: 1.1, LowPass: 1400, LowPassTo: 260, Sweep: 2, Drive: 2, Gain: 1.2, Width: .6),
            new(Saw, Pitch: 92, PitchTo: 40, Sweep: 1.9, Attack: .3, Hold: .9, Decay: .8, LowPass: 420, Drive: 2, Gain: .9, Voices: 2),
            new(Sine, Pitch: 210, PitchTo: 96, Sweep: 1.9, Attack: .3, Hold: 1, Decay: .6, Gain: .3, Vibrato: .3, VibratoRate: 5),
        ], Room: .2),

        new("clerk-touchdown",
        [
            new(Sine, Pitch: 84, PitchTo: 24, Sweep: .3, Decay: 1.2, Gain: 2, Drive: 2),
            new(Noise, Decay: .4, LowPass: 1800, LowPassTo: 110, Gain: 1.3, Width: .5),
            ..Ring(118, .9, .5, Plate, at: .05),
            ..Ring(410, .25, .3, Plate, at: .3, times: 4, every: .11, step: -2, fall: .8), // his drawers
        ], Room: .3),

        new("clerk-lift-off",
        [
            new(Noise, Attack: .35, Hold: .6, Decay: 1.3, LowPass: 240, LowPassTo: 1900, Sweep: 1.4, Drive: 2.4, Gain: 1.4, Width: .6),
            new(Saw, Pitch: 34, PitchTo: 96, Sweep: 1.6, Attack: .2, Hold: .8, Decay: 1, LowPass: 520, Drive: 3, Gain: 1, Voices: 2),
        ], Room: .2),

        // Approved.
        new("clerk-stamp",
        [
            new(Saw, Pitch: 60, PitchTo: 130, Sweep: .3, Attack: .1, Hold: .1, Decay: .15, LowPass: 700, Gain: .35),
            new(Sine, Pitch: 120, PitchTo: 36, At: .04, Sweep: .12, Decay: .5, Gain: 1.8, Drive: 2),
            new(Noise, At: .04, Decay: .12, LowPass: 1500, LowPassTo: 200, Gain: 1.2),
            ..Ring(900, .3, .25, Bar, at: .16),
        ], Room: .2),

        new("clerk-shell",
        [
            new(Noise, Decay: .9, LowPass: 3400, LowPassTo: 130, Gain: 1.6, Drive: 2, Width: .6),
            new(Sine, Pitch: 100, PitchTo: 24, Sweep: .5, Decay: 1.6, Gain: 1.8, Drive: 2),
            ..Ring(150, 1.4, .8, Plate, at: .08, times: 3, every: .3, step: -3, fall: .85),
            ..Ring(330, .5, .4, Plate, at: .7, times: 6, every: .17, step: -1, fall: .85),
        ], Room: .35, Drive: 1.2),

        // Deeper, with the lights going on and off.
        new("clerk-core",
        [
            new(Noise, Decay: 1.1, LowPass: 2600, LowPassTo: 100, Gain: 1.6, Drive: 2, Width: .6),
            new(Sine, Pitch: 80, PitchTo: 20, Sweep: .6, Decay: 1.9, Gain: 2, Drive: 2),
            new(Saw, Pitch: 460, PitchTo: 48, At: .1, Sweep: 1.1, Attack: .02, Hold: .4, Decay: .9, BandPass: 800, BandPassTo: 240, Resonance: 2, Tremolo: .9,
                TremoloRate: 17, Gain: .9),
            ..Ring(112, 1.6, .7, Plate, at: .2, times: 2, every: .5, step: -4),
        ], Room: .35, Drive: 1.2),

        new("clerk-power-down",
        [
            new(Saw, Pitch: 180, PitchTo: 22, Sweep: 1.4, Hold: .5, Decay: 1.1, LowPass: 900, LowPassTo: 120, Drive: 2, Gain: 1.2, Voices: 2, Tremolo: .4,
                TremoloRate: 11),
            new(Sine, Pitch: 520, PitchTo: 60, Sweep: 1.3, Hold: .3, Decay: .9, Gain: .4),
        ], Room: .25),

        new("clerk-crash",
        [
            ..Blast(2.6), ..Scrap(2.6),
            new(Sine, Pitch: 70, PitchTo: 20, Sweep: .5, Decay: 2, Gain: 1.9, Drive: 2),
            ..Ring(96, 2, .7, Plate, at: .05),
            ..Ring(1300, .3, .4, Glass, at: .12, times: 4, every: .09, step: 2), // four jars
        ], Room: .4, Drive: 1.2),

        // Its opinion of us, in the voice of a large cupboard.
        new("clerk-mutter",
        [
            new(Saw, Pitch: 58, PitchTo: 49, Sweep: .15, Attack: .03, Hold: .09, Decay: .14, BandPass: 520, BandPassTo: 300, Resonance: 2.5, Drive: 3,
                Gain: 1.3, Times: 5, Every: .24, Step: -.7, Disorder: .25),
            new(Saw, Pitch: 58, Attack: .03, Hold: .09, Decay: .14, BandPass: 1250, BandPassTo: 800, Resonance: 3, Gain: .6, Times: 5, Every: .24, Step: -.7,
                Disorder: .25),
        ], Room: .25, Takes: 2),

        new("clerk-laugh",
        [
            new(Saw, Pitch: 74, PitchTo: 52, Sweep: .16, Attack: .02, Hold: .06, Decay: .17, BandPass: 640, BandPassTo: 380, Resonance: 2.2, Drive: 3,
                Gain: 1.4, Times: 6, Every: .25, Step: -1, Fall: .95),
            new(Noise, Attack: .02, Decay: .12, BandPass: 900, Resonance: 1.5, Gain: .3, Times: 6, Every: .25),
        ], Room: .3),

        new("clerk-sigh",
        [
            new(Saw, Pitch: 78, PitchTo: 38, Sweep: 1.2, Attack: .15, Hold: .4, Decay: .8, BandPass: 760, BandPassTo: 260, Resonance: 2, Drive: 2, Gain: 1.2),
            new(Noise, Attack: .3, Hold: .3, Decay: .9, BandPass: 1200, BandPassTo: 380, Resonance: .9, Gain: .5, Width: .4),
        ], Room: .3),

        // A ball the size of a tank rolls in its socket.
        new("clerk-roll-eye",
        [
            new(Noise, Attack: .1, Hold: .9, Decay: .6, BandPass: 240, BandPassTo: 420, Sweep: 1.5, Resonance: 1.6, Tremolo: .7, TremoloRate: 6, Gain: 1.4,
                Width: .5),
            new(Sine, Pitch: 150, PitchTo: 260, Sweep: 1.4, Attack: .1, Hold: .8, Decay: .6, Vibrato: 3, VibratoRate: 3, Gain: .5),
            ..Ring(700, .1, .25, Bar, times: 6, every: .21, hurry: .9),
        ], Room: .2),

        new("clerk-plug",
        [
            new(Sine, Pitch: 110, PitchTo: 44, Sweep: .12, Decay: .4, Gain: 1.4, Drive: 2),
            ..Ring(240, .4, .4, Plate, at: .02),
            new(Saw, Pitch: 50, PitchTo: 100, At: .35, Sweep: 2, Attack: .3, Hold: 1.2, Decay: .9, BandPass: 400, BandPassTo: 900, Resonance: 1.5,
                Tremolo: .4, TremoloRate: 13, Gain: .8, Voices: 2, Width: .4),
        ], Room: .2),

        new("clerk-unplug",
        [
            new(Noise, Attack: .02, Hold: .1, Decay: .5, HighPass: 300, LowPass: 2800, LowPassTo: 500, Gain: .9, Width: .4),
            new(Sine, Pitch: 66, PitchTo: 130, Sweep: .2, At: .05, Decay: .4, Gain: 1.3, Drive: 2),
            ..Ring(290, .3, .35, Plate, at: .1, times: 2, every: .14, step: -3),
        ], Room: .2),
    ];
}

using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Guns, missiles and the things that they blow up.</summary>
internal static class WeaponSounds
{
    public static readonly Effect[] All =
    [
        new("rifle",
        [
            ..Shot(1, 1),
        ], Room: .06, Drive: 1.6, Takes: 4),

        new("minigun",
        [
            ..Shot(.8, .65, 12, .0625),
            new(Saw, Pitch: 92, Decay: 0, LowPass: 700, Gain: .1, Width: .3),
            new(Noise, Decay: 0, BandPass: 1300, Gain: .06, Width: .6),
        ], Room: .04, Drive: 1.5, Loop: .75),

        new("sniper",
        [
            ..Shot(1.9, 1.2),
            new(Sine, Pitch: 2300, PitchTo: 420, Sweep: .09, Decay: .12, Gain: .22),
        ], Room: .2, Drive: 2, Echo: .17, Takes: 3),

        new("cannon",
        [
            ..Shot(2.8, .8),
            new(Sine, Pitch: 95, PitchTo: 38, Sweep: .3, Bend: 2, Decay: .5, Gain: .55),
            new(Noise, Attack: .003, Decay: .4, BandPass: 480, BandPassTo: 220, Resonance: .7, Gain: 1.6, Width: .4),
            ..Ring(240, .22, .3, Plate),
        ], Room: .22, Drive: 1.8, Takes: 3),

        // Four batteries are emptied into a gun as large as a house, and its lock closes.
        new("army-cannon-arming",
        [
            new(Saw, Pitch: 41, PitchTo: 165, Sweep: 1.4, Attack: .15, Hold: 1.2, Decay: .15, LowPass: 320, LowPassTo: 2400, Tremolo: .4, TremoloRate: 14,
                Gain: .9, Drive: 1.5, Voices: 2, Width: .4),
            new(Sine, Pitch: 196, PitchTo: 1175, Sweep: 1.4, Attack: .5, Hold: .8, Decay: .15, Bell: 1.4, BellRatio: 2, Gain: .5, Width: .5, Spread: 12),
            new(Dust, Pitch: 40, Attack: .3, Hold: 1, Decay: .2, BandPass: 2600, Resonance: 1.5, Gain: .7, Width: .8),
            ..Ring(170, .2, .9, Plate, at: 1.45),
        ], Room: .2, Drive: 1.4),

        new("laser",
        [
            new(Saw, Pitch: 1250, PitchTo: 210, Sweep: .2, Bend: 2, Decay: .3, LowPass: 4200, LowPassTo: 900, Gain: .6, Voices: 2, Spread: 14, Width: .3),
            new(Sine, Pitch: 620, PitchTo: 105, Sweep: .2, Bend: 2, Decay: .3, Gain: .9, Bell: 2, BellRatio: 1.5),
            new(Noise, Decay: .03, BandPass: 3200, Gain: .5),
        ], Room: .12, Drive: 1.3, Takes: 2),

        new("laser-charge",
        [
            new(Sine, Pitch: 130, PitchTo: 1150, Sweep: .7, Attack: .68, Decay: .05, Bell: 1.6, BellRatio: 2, Gain: .6, Width: .3, Spread: 10),
            new(Saw, Pitch: 65, PitchTo: 290, Sweep: .7, Attack: .66, Decay: .06, LowPass: 900, LowPassTo: 3600, Gain: .4, Voices: 2, Spread: 20, Width: .5),
            new(Noise, At: .7, Decay: .35, BandPass: 2600, BandPassTo: 300, Gain: 1.3, Width: .5),
            new(Saw, Pitch: 900, PitchTo: 70, At: .7, Sweep: .3, Bend: 2, Decay: .6, LowPass: 3800, LowPassTo: 500, Gain: 1, Voices: 2, Spread: 16, Width: .4),
            new(Sine, Pitch: 150, PitchTo: 36, At: .7, Decay: .5, Gain: 1.5),
        ], Room: .2, Drive: 1.5),

        new("flamethrower",
        [
            new(Noise, Decay: 0, LowPass: 480, Vibrato: 6, VibratoRate: 7, Gain: 1.6, Width: .5),
            new(Noise, Decay: 0, BandPass: 1000, Resonance: .6, Vibrato: 9, VibratoRate: 11, Gain: .6, Tremolo: .6, TremoloRate: 13, Width: .7),
            new(Noise, Decay: 0, HighPass: 3000, LowPass: 7000, Gain: .07, Tremolo: .5, TremoloRate: 9, Width: .8),
            new(Dust, Pitch: 38, Decay: 0, BandPass: 1300, Resonance: 1.2, Gain: .9, Width: .8),
        ], Room: .05, Drive: 1.3, Loop: 1.6),

        new("missile-launch",
        [
            new(Noise, Attack: .004, Decay: .18, LowPass: 2600, LowPassTo: 300, Gain: 1.1, Drive: 2),
            new(Noise, Attack: .05, Hold: .15, Decay: 1.1, BandPass: 420, BandPassTo: 2100, Resonance: .8, Gain: 1, Width: .5),
            new(Saw, Pitch: 70, PitchTo: 150, Attack: .03, Hold: .2, Decay: .9, LowPass: 520, Gain: .7, Voices: 2, Spread: 25, Width: .4),
            new(Sine, Pitch: 110, PitchTo: 42, Sweep: .15, Decay: .35, Gain: 1.2),
        ], Room: .15, Drive: 1.4, Takes: 3),

        new("missile-flight",
        [
            new(Noise, Decay: 0, BandPass: 480, Resonance: .8, Vibrato: 3, VibratoRate: 5, Gain: .7, Width: .6),
            new(Saw, Pitch: 116, Decay: 0, LowPass: 1500, Gain: .6, Voices: 2, Spread: 22, Width: .5, Vibrato: .5, VibratoRate: 6),
            new(Triangle, Pitch: 696, Decay: 0, Gain: .16, Vibrato: .6, VibratoRate: 6, Width: .3),
            new(Noise, Decay: 0, BandPass: 2100, Resonance: 1.5, Tremolo: .7, TremoloRate: 18, Gain: .16, Width: .7),
        ], Room: .05, Drive: 1.1, Loop: 1.5),

        new("grenade-throw",
        [
            ..Ring(1450, .07, .35, Plate),
            new(Noise, At: .05, Attack: .07, Decay: .3, BandPass: 380, BandPassTo: 1250, Resonance: 1.3, Gain: 1.5),
            new(Sine, Pitch: 150, PitchTo: 240, At: .05, Attack: .05, Decay: .2, Gain: .35),
        ], Room: .06, Takes: 3),

        new("explosion-small",
        [
            ..Blast(.7), ..Clods(.7),
        ], Room: .12, Drive: 1.8, Takes: 3),

        new("explosion-medium",
        [
            ..Blast(1.3), ..Clods(1.3),
        ], Room: .2, Drive: 2, Takes: 2),

        new("explosion-large",
        [
            ..Blast(2.4), ..Clods(2.2), ..Scrap(2.4),
            new(Sine, Pitch: 58, PitchTo: 27, At: .1, Attack: .05, Sweep: 1.2, Decay: 2.2, Gain: .8),
        ], Room: .3, Drive: 2.2, Takes: 2),
    ];
}

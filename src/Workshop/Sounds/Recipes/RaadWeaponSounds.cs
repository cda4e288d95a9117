using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Lightning, gravity and orbs, and the machine that drinks planets. Charges are as long as in the settings.</summary>
internal static class RaadWeaponSounds
{
    private const double Charge = 3;

    public static readonly Effect[] All =
    [
        // It crackles faster and faster, over a rising whine.
        new("raad-ion-charge",
        [
            new(Saw, Pitch: 110, PitchTo: 880, Sweep: Charge, Attack: .3, Hold: Charge - .4, Decay: .2, LowPass: 700, LowPassTo: 3800, Gain: .5, Voices: 2),
            new(Noise, Decay: .05, HighPass: 1800, Gain: .8, Times: 34, Every: .19, Hurry: .96, Fall: 1.02, Disorder: .3, Width: .7),
            new(Sine, Pitch: 55, PitchTo: 82, Sweep: Charge, Attack: .4, Hold: Charge - .6, Decay: .3, Tremolo: .5, TremoloRate: 17, Gain: .6),
        ], Room: .1, Drive: 1.1),
        new("raad-ion-shot",
        [
            new(Noise, Decay: .09, HighPass: 900, Gain: 1.4, Drive: 2),
            new(Saw, Pitch: 1500, PitchTo: 70, Sweep: .16, Decay: .35, LowPass: 5200, LowPassTo: 500, Drive: 2, Gain: 1.1, Voices: 2),
            new(Noise, Decay: .05, HighPass: 2200, At: .08, Gain: .6, Times: 7, Every: .05, Fall: .8, Disorder: .4, Width: .8),
            new(Sine, Pitch: 120, PitchTo: 36, Sweep: .2, Decay: .5, Gain: 1.1),
        ], Room: .2, Drive: 1.2, Takes: 2),

        // Everything falls toward one point, and then there is a muffled silence.
        new("raad-gravity-blast",
        [
            new(Noise, Attack: .6, Decay: .12, BandPass: 2600, BandPassTo: 260, Resonance: 1.8, Sweep: .6, Gain: 1, Width: .8),
            new(Sine, Pitch: 210, PitchTo: 38, Sweep: .62, Attack: .4, Hold: .2, Decay: .6, Gain: 1.5, Drive: 1.5),
            new(Dust, Pitch: 60, Attack: .2, Hold: .3, Decay: .3, BandPass: 900, BandPassTo: 300, Resonance: 2, Gain: .6, Width: .6),
        ], Room: .15, Takes: 2),
        new("raad-gravity-hit",
        [
            new(Sine, Pitch: 92, PitchTo: 24, Sweep: .3, Decay: 1, Gain: 2, Drive: 2),
            new(Noise, Decay: .3, LowPass: 1400, LowPassTo: 120, Gain: 1.1, Width: .4),
            new(Dust, Pitch: 70, At: .1, Decay: .6, BandPass: 700, BandPassTo: 1500, Resonance: 1.6, Gain: .7, Width: .8),
        ], Room: .2),

        // A rising hum that makes everyone want to run.
        new("raad-quantum-charge",
        [
            new(Saw, Pitch: 62, PitchTo: 248, Sweep: Charge, Bend: .6, Attack: .2, Hold: Charge - .3, Decay: .1,
                LowPass: 400, LowPassTo: 2600, Voices: 3, Gain: .9),
            new(Sine, Pitch: 310, PitchTo: 1240, Sweep: Charge, Bend: .6, Attack: .8, Hold: Charge - .9, Decay: .1,
                Bell: 1.4, BellRatio: 1.5, Gain: .5, Width: .6),
            new(Sine, Pitch: 930, Decay: .07, Gain: .5, Times: 18, Every: .34, Hurry: .9, Step: .6),
        ], Room: .15, Drive: 1.1),
        new("raad-quantum-blast",
        [
            ..Burst(1.7),
            new(Sine, Pitch: 1400, PitchTo: 90, Sweep: .5, Decay: .9, Bell: 2.2, BellRatio: 1.41, Gain: .8, Width: .7),
            ..Ring(520, .8, .35, Glass, at: .1, times: 4, every: .11, step: -3),
        ], Room: .3, Drive: 1.2),

        // The storm around that machine: the air tears, and thunder rolls away over the ice.
        new("storm-stroke",
        [
            .. Crack(.8),
            new(Noise, Decay: .04, HighPass: 2400, Gain: 1.2, Times: 6, Every: .05, Fall: .85, Disorder: .8, Width: .8),
            new(Noise, At: .1, Attack: .05, Decay: 1.7, BandPass: 420, BandPassTo: 140, Resonance: .8, Gain: 1.6, Width: .9),
            new(Dust, Pitch: 16, At: .15, Attack: .1, Decay: 1.6, LowPass: 1100, LowPassTo: 500, Gain: 1.5, Width: .9),
        ], Room: .35, Drive: 1.4, Takes: 3),

        // Stone as old as a moon, and something thirsty inside it.
        new("raad-extractor-groan",
        [
            new(Saw, Pitch: 58, PitchTo: 37, Sweep: 1.6, Attack: .25, Hold: .7, Decay: .9, LowPass: 620, LowPassTo: 240,
                Vibrato: .7, VibratoRate: 3.2, Voices: 3, Drive: 3, Gain: 1.2),
            new(Saw, Pitch: 87, PitchTo: 62, Sweep: 1.4, At: .2, Attack: .3, Hold: .4, Decay: .8, BandPass: 480, BandPassTo: 900, Resonance: 3,
                Vibrato: .9, VibratoRate: 4, Gain: .8),
            new(Dust, Pitch: 45, At: .1, Attack: .2, Hold: .5, Decay: 1, BandPass: 600, BandPassTo: 250, Resonance: 1.6, Gain: .8, Width: .8),
        ], Room: .4, Drive: 1.2),
    ];
}

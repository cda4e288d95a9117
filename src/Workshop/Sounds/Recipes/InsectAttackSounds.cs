using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Each insect can be recognized by ear: small ones are high and short, large ones low and slow; biters click, and spitters hiss.</summary>
internal static class InsectAttackSounds
{
    public static readonly Effect[] All =
    [
        // Scissors.
        new("vilerunner-bite",
        [
            new(Noise, Decay: .012, BandPass: 4600, Resonance: 2, Gain: 2, Times: 2, Every: .055, Fall: 1.2, Disorder: .2),
            new(Sine, Pitch: 2300, PitchTo: 3400, Attack: .002, Decay: .05, Bell: 2, BellRatio: 1.4, Gain: .7, Times: 2, Every: .055, Step: 3),
            new(Saw, Pitch: 900, PitchTo: 1500, Attack: .004, Decay: .08, BandPass: 3000, Resonance: 2, Vibrato: 5, VibratoRate: 70, Gain: .6),
        ], Room: .04, Takes: 3),

        // One of many mouths.
        new("fellswarm-spit",
        [
            new(Sine, Pitch: 700, PitchTo: 1700, Sweep: .05, Attack: .003, Decay: .07, Bell: 1, BellRatio: .5, Gain: 1),
            new(Noise, Attack: .004, Decay: .05, BandPass: 2600, BandPassTo: 5200, Resonance: 1.6, Gain: 1.1),
            new(Saw, Pitch: 190, Attack: .01, Decay: .13, BandPass: 1700, Resonance: 1.5, Tremolo: .9, TremoloRate: 46, Gain: .8, Width: .4),
        ], Room: .05, Takes: 3),

        // It clears its throat and hisses.
        new("fellplague-spit",
        [
            new(Saw, Pitch: 260, PitchTo: 170, Attack: .01, Decay: .1, BandPass: 800, Resonance: 1.4, Vibrato: 4, VibratoRate: 48, Gain: 1.3),
            new(Noise, At: .07, Attack: .005, Decay: .2, BandPass: 5200, BandPassTo: 2400, Resonance: .9, Gain: 1.5, Width: .3),
            new(Noise, At: .07, Decay: .03, BandPass: 1400, Gain: 1.2),
        ], Room: .06, Drive: 1.2, Takes: 2),

        // Wings beat, and a dart flies.
        new("fellwing-dart",
        [
            new(Noise, Attack: .01, Decay: .2, BandPass: 900, Resonance: .8, Tremolo: 1, TremoloRate: 34, Gain: 1.2, Width: .6),
            new(Sine, Pitch: 3200, PitchTo: 1300, At: .04, Sweep: .12, Attack: .004, Decay: .16, Gain: .7),
            new(Saw, Pitch: 1100, PitchTo: 1700, Attack: .006, Decay: .07, BandPass: 2400, Resonance: 2, Gain: .7),
        ], Room: .1, Takes: 2),

        // A sac that turns itself inside out.
        new("direbomber-throw",
        [
            new(Sine, Pitch: 190, PitchTo: 620, Sweep: .13, Attack: .01, Decay: .22, Bell: .7, BellRatio: .5, Gain: .8),
            new(Noise, Attack: .01, Decay: .16, BandPass: 800, BandPassTo: 2400, Resonance: 1.6, Gain: 2.6),
            new(Noise, At: .12, Attack: .03, Decay: .2, BandPass: 1500, BandPassTo: 3000, Resonance: 1.5, Gain: .7, Width: .5),
        ], Room: .1, Drive: 1.2, Takes: 2),

        // A long jet.
        new("spitterbug-jet",
        [
            new(Saw, Pitch: 120, PitchTo: 300, Attack: .05, Decay: .14, BandPass: 600, BandPassTo: 1300, Resonance: 2,
                Vibrato: 3, VibratoRate: 31, Gain: 1.2),
            new(Noise, At: .1, Attack: .02, Hold: .12, Decay: .22, BandPass: 3400, BandPassTo: 1800, Resonance: .9, Tremolo: .4, TremoloRate: 29,
                Gain: 1.4, Width: .4),
            new(Sine, Pitch: 500, PitchTo: 900, At: .12, Sweep: .05, Attack: .004, Decay: .05, Gain: .6, Width: .5,
                Times: 4, Every: .055, Step: 1.5, Disorder: .6),
        ], Room: .08, Takes: 2),

        // Two stones, and whatever is between them.
        new("grimcrusher-blow",
        [
            new(Noise, Decay: .05, BandPass: 2200, BandPassTo: 900, Resonance: 1, Gain: 2.4),
            .. Ring(330, .11, 1.1, Stone),
            new(Sine, Pitch: 120, PitchTo: 52, Sweep: .08, Decay: .2, Gain: 1.1),
            new(Dust, Pitch: 130, At: .05, Decay: .3, BandPass: 2300, BandPassTo: 1100, Resonance: 2, Gain: 1.1, Width: .7),
        ], Room: .12, Drive: 1.3, Takes: 2),

        // A wooden hammer, twice.
        new("hammergrub-blow",
        [
            new(Sine, Pitch: 260, PitchTo: 190, Decay: .12, Bell: 1.4, BellRatio: 1.6, Gain: 1.4, Times: 2, Every: .13, Fall: 1.2, Step: -3),
            new(Noise, Decay: .035, BandPass: 1300, BandPassTo: 600, Resonance: 1.2, Gain: 2, Times: 2, Every: .13, Fall: 1.2),
            new(Saw, Pitch: 95, PitchTo: 70, Attack: .02, Decay: .3, BandPass: 700, Resonance: 1.6, Vibrato: 3, VibratoRate: 21, Gain: .7),
        ], Room: .1, Drive: 1.2, Takes: 2),

        // She belches, with bubbles.
        new("blight-mother-throw",
        [
            new(Saw, Pitch: 88, PitchTo: 150, Attack: .04, Hold: .08, Decay: .25,
                BandPass: 480, BandPassTo: 900, Resonance: 2.4, Vibrato: 5, VibratoRate: 18, Gain: 1.5),
            new(Sine, Pitch: 330, PitchTo: 760, At: .1, Sweep: .05, Attack: .005, Decay: .08, Gain: .8, Width: .7,
                Times: 5, Every: .07, Step: 1.6, Disorder: .7),
            new(Noise, Attack: .03, Decay: .3, BandPass: 1200, Resonance: 2.2, Gain: .6),
        ], Room: .16, Drive: 1.2, Takes: 2),

        // A foot the size of a house.
        new("larva-stomp",
        [
            .. Crack(.8),
            new(Noise, Decay: .3, LowPass: 1500, LowPassTo: 200, Gain: 1.5),
            new(Sine, Pitch: 100, PitchTo: 36, Sweep: .14, Decay: .4, Gain: 1),
            new(Noise, At: .06, Attack: .02, Decay: .3, BandPass: 900, BandPassTo: 420, Resonance: 2.6, Vibrato: 4, VibratoRate: 14, Gain: 1, Width: .5),
        ], Room: .16, Drive: 1.3, Takes: 2),

        new("larva-spit",
        [
            new(Saw, Pitch: 70, PitchTo: 190, Attack: .08, Decay: .3, BandPass: 420, BandPassTo: 1100, Resonance: 2, Vibrato: 4, VibratoRate: 23, Gain: 1.5),
            new(Noise, At: .14, Attack: .02, Decay: .3, BandPass: 1700, BandPassTo: 600, Resonance: 2.2, Gain: 1.6, Width: .5),
            new(Sine, Pitch: 160, PitchTo: 300, At: .14, Sweep: .1, Decay: .2, Bell: 1, BellRatio: .5, Gain: .9),
        ], Room: .18, Drive: 1.3, Takes: 2),

        // It follows its chosen target.
        new("stinger",
        [
            new(Saw, Pitch: 340, PitchTo: 620, Sweep: .4, Attack: .03, Hold: .1, Decay: .35, BandPass: 2100, BandPassTo: 3600, Resonance: 1.6,
                Tremolo: .6, TremoloRate: 61, Gain: 1, Voices: 2, Spread: 35, Width: .5),
            new(Noise, Decay: .03, BandPass: 3200, Gain: .9),
        ], Room: .1, Takes: 2),

        // Something soft tumbles through the air.
        new("slime-flight",
        [
            new(Noise, Attack: .08, Decay: .4, BandPass: 900, BandPassTo: 1700, Resonance: 2.4, Tremolo: .8, TremoloRate: 11, Gain: 1, Width: .5),
            new(Sine, Pitch: 380, PitchTo: 240, Sweep: .4, Attack: .05, Decay: .4, Vibrato: 2, VibratoRate: 11, Gain: .5),
        ], Room: .08, Takes: 2),
    ];
}

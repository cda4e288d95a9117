using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>Sounds that are only heard in special missions.</summary>
internal static class MissionSounds
{
    public static readonly Effect[] All =
    [
        // Two opinions about one switch.
        new("eye-flickers",
        [
            new(Saw, Pitch: 147, Decay: .1, BandPass: 1500, Drive: 2, Gain: 1, Times: 5, Every: .13, Step: 3, Disorder: .5, Pan: -.3),
            new(Sine, Pitch: 880, At: .06, Decay: .09, Bell: 1.2, BellRatio: 1.5, Gain: .8, Times: 5, Every: .13, Step: -2, Disorder: .5, Pan: .3),
            new(Dust, Pitch: 220, Attack: .02, Hold: .4, Decay: .3, BandPass: 3600, Gain: .8, Width: .8),
        ], Room: .12, Drive: 1.3),

        // It blinks, looks again, and likes what it sees.
        new("eye-turns",
        [
            new(Noise, Decay: .05, BandPass: 1900, Resonance: 1.4, Gain: 1.2, Times: 2, Every: .14),
            new(Sine, Pitch: 523, At: .24, Attack: .004, Decay: .4, Bell: .9, BellRatio: 2, Gain: .9, Times: 3, Every: .11, Step: 4, Width: .3),
            new(Triangle, Pitch: 262, PitchTo: 392, At: .24, Sweep: .2, Attack: .02, Hold: .15, Decay: .5, LowPass: 1800, Gain: .7, Voices: 2, Width: .4),
        ], Room: .2),

        // Someone who hasn't spoken for a long time clears his throat, and says what he has to say.
        new("stranger-speaks-1",
        [
            new(Noise, Decay: .12, BandPass: 620, BandPassTo: 420, Resonance: 2, Gain: 1, Times: 2, Every: .16),
            new(Saw, Pitch: 165, PitchTo: 196, At: .4, Sweep: .08, Attack: .02, Hold: .05, Decay: .12, BandPass: 700, BandPassTo: 1300, Resonance: 2.2,
                Gain: 1.5, Times: 7, Every: .17, Step: -.6, Disorder: .35),
            new(Sine, Pitch: 330, PitchTo: 392, At: .4, Sweep: .08, Attack: .02, Decay: .14, Gain: .6, Times: 7, Every: .17, Step: -.6, Disorder: .35),
        ], Room: .16, Drive: 1.2),
        new("stranger-speaks-2",
        [
            new(Saw, Pitch: 147, PitchTo: 185, Sweep: .1, Attack: .02, Hold: .06, Decay: .13, BandPass: 900, BandPassTo: 620, Resonance: 2.2,
                Gain: 1.5, Times: 5, Every: .2, Step: .8, Disorder: .3),
            new(Sine, Pitch: 294, PitchTo: 370, Sweep: .1, Attack: .02, Decay: .15, Gain: .6, Times: 5, Every: .2, Step: .8, Disorder: .3),
            new(Saw, Pitch: 220, PitchTo: 147, At: 1.1, Sweep: .3, Attack: .03, Hold: .12, Decay: .25, BandPass: 1200, BandPassTo: 560, Resonance: 2,
                Gain: 1.4),
        ], Room: .16, Drive: 1.2),

        // Thick glass, with ninety years of water behind it.
        new("old-jar-breaks",
        [
            new(Noise, Decay: .03, BandPass: 3400, Resonance: 2, Gain: 1.6, Times: 7, Every: .13, Hurry: .82, Disorder: .5, Width: .5),
            .. Ring(1050, .6, .9, Glass, at: .62, times: 9, every: .05, step: -1.5, fall: .91, hurry: 1.16),
            new(Noise, At: .6, Decay: .06, HighPass: 2200, Gain: 2.2),
            new(Noise, At: .66, Attack: .05, Hold: .2, Decay: 1.1, BandPass: 1300, BandPassTo: 420, Resonance: .8, Gain: 1.6, Width: .8),
            new(Sine, Pitch: 480, PitchTo: 940, At: .9, Sweep: .03, Attack: .003, Decay: .05, Gain: .6, Times: 12, Every: .08, Disorder: .95, Width: .9),
        ], Room: .24, Drive: 1.2),

        // A shell as thick as a wall, and its contents.
        new("great-egg-bursts", [.. Crack(1.8), .. Splat(2.4), .. Stones(1.1)], Room: .24, Drive: 1.3),

        // Heard through the shell: the sleeper inside has noticed.
        new("egg-grumbles",
        [
            new(Saw, Pitch: 68, PitchTo: 104, Sweep: .25, Attack: .05, Hold: .1, Decay: .4, LowPass: 620, LowPassTo: 380, Vibrato: 4, VibratoRate: 17,
                Gain: 1.4),
            new(Noise, Decay: .1, BandPass: 480, Resonance: 2.6, Gain: 1.2),
            new(Sine, Pitch: 190, PitchTo: 120, At: .05, Sweep: .3, Attack: .04, Decay: .4, Bell: 1.4, BellRatio: 1.5, Gain: .8),
        ], Room: .14, Drive: 1.5, Takes: 3),

        // A larva's last words are a question.
        new("larva-last-cry",
        [
            new(Saw, Pitch: 190, PitchTo: 88, Sweep: .9, Attack: .08, Hold: .2, Decay: .9, BandPass: 1100, BandPassTo: 480, Resonance: 2, Vibrato: 4,
                VibratoRate: 11, Gain: 1.4, Voices: 2, Spread: 18),
            new(Sine, Pitch: 260, PitchTo: 410, At: 1.35, Sweep: .3, Attack: .08, Decay: .5, Bell: 1.2, BellRatio: 1.5, Gain: .7),
            new(Noise, Attack: .1, Decay: 1.1, BandPass: 760, BandPassTo: 340, Resonance: 2, Gain: .8, Width: .5),
        ], Room: .3, Drive: 1.3),

        // Hides over hollow trunks, and many hands. Anyone who hears them runs home, or away.
        new("clan-drums",
        [
            new(Sine, Pitch: 118, PitchTo: 62, Sweep: .07, Decay: .36, Gain: 2, Times: 4, Every: 1, Disorder: .04),
            new(Sine, Pitch: 118, PitchTo: 62, At: .375, Sweep: .07, Decay: .3, Gain: 1.5, Times: 4, Every: 1, Disorder: .04),
            new(Sine, Pitch: 168, PitchTo: 96, At: .625, Sweep: .05, Decay: .22, Gain: 1.2, Times: 4, Every: 1, Disorder: .06, Pan: .3),
            new(Sine, Pitch: 210, PitchTo: 130, At: 3.5, Sweep: .04, Decay: .16, Gain: 1.1, Times: 4, Every: .125, Fall: 1.1, Pan: -.3),
            new(Noise, Decay: .07, BandPass: 900, BandPassTo: 420, Resonance: 1, Gain: 3.2, Times: 8, Every: .5, Disorder: .05, Width: .4),
            new(Noise, At: .375, Decay: .05, BandPass: 1300, BandPassTo: 700, Resonance: 1.2, Gain: 2.4, Times: 4, Every: 1, Disorder: .1, Width: .6),
            .. Ring(360, .1, .9, Stone, times: 4, every: 1),
            new(Saw, Pitch: 110, PitchTo: 92, At: 4, Attack: .04, Hold: .12, Decay: .4, BandPass: 640, BandPassTo: 460, Resonance: 1, Gain: 1.5, Voices: 5,
                Spread: 55, Width: .9),
        ], Room: .3, Drive: 1.4),

        // One begins. Then all of them have heard it.
        new("pack-howls",
        [
            new(Triangle, Pitch: 294, PitchTo: 494, Sweep: .5, Attack: .15, Hold: .9, Decay: .9, BandPass: 900, BandPassTo: 1300, Resonance: .9, Vibrato: .3,
                VibratoRate: 4.5, VibratoAfter: .6, Gain: 1.6, Pan: -.3),
            new(Triangle, Pitch: 262, PitchTo: 415, At: 1.1, Sweep: .6, Attack: .2, Hold: .9, Decay: 1, BandPass: 800, BandPassTo: 1100, Resonance: .9,
                Vibrato: .35, VibratoRate: 4.1, VibratoAfter: .6, Gain: 1.3, Pan: .6),
            new(Triangle, Pitch: 330, PitchTo: 587, At: 1.6, Sweep: .5, Attack: .2, Hold: .8, Decay: 1.1, BandPass: 1100, BandPassTo: 1500, Resonance: .9,
                Vibrato: .3, VibratoRate: 5, VibratoAfter: .5, Gain: 1, Pan: -.7),
            new(Triangle, Pitch: 220, PitchTo: 349, At: 2, Sweep: .7, Attack: .3, Hold: .9, Decay: 1.3, BandPass: 700, Resonance: .8, Vibrato: .4,
                VibratoRate: 3.8, VibratoAfter: .6, Gain: 1.1, Width: .8, Voices: 3, Spread: 30),
            new(Noise, At: .1, Attack: .3, Hold: 2, Decay: 1.4, BandPass: 1200, Resonance: 1, Gain: .25, Width: .9),
        ], Room: .5),

        // The end of the workday. Anyone who stays does so at their own expense.
        new("closing-bell",
        [
            .. Ring(784, 1.2, 1, Bar, times: 9, every: .105, fall: .985),
            new(Noise, Decay: .02, BandPass: 3200, Resonance: 1.2, Gain: .9, Times: 9, Every: .105),
            .. Ring(523, 2, .9, Plate, at: 1.15),
        ], Room: .25, Drive: 1.2),
    ];
}

using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The Gaar's old things: a horn that all clans know, bones as big as houses, and a plant that nobody picks.</summary>
internal static class NativeStageSounds
{
    private static readonly (double At, double Pitch)[] bells =
        [(.3, 392), (.9, 494), (1.4, 587), (1.85, 784), (2.25, 988), (2.6, 1175), (2.9, 1568), (3.15, 1976), (3.4, 2349)];

    public static readonly Effect[] All =
    [
        // Ice hisses over the fire, cracks and drips.
        new("horn-thaws",
        [
            new(Noise, Attack: .2, Hold: .6, Decay: 1.2, BandPass: 4200, BandPassTo: 2200, Resonance: .8, Gain: .7, Width: .5),
            new(Noise, At: .15, Decay: .03, BandPass: 2600, Resonance: 3, Gain: 1.6, Times: 4, Every: .31, Disorder: .6),
            ..Ring(1250, .12, .3, Glass, at: .5, times: 5, every: .24, step: -2, fall: .85),
        ], Room: .12),

        // He takes a breath. Then comes one long note from the belly of the earth, and a second one, a fifth higher.
        new("kings-horn",
        [
            new(Noise, Attack: .5, Decay: .2, BandPass: 700, BandPassTo: 1500, Resonance: .9, Gain: .4),
            new(Saw, Pitch: 82, PitchTo: 98, Sweep: .25, At: .9, Attack: .16, Hold: 1.5, Decay: .5, LowPass: 500, LowPassTo: 1300, Vibrato: .25,
                VibratoRate: 4.6, VibratoAfter: .5, Gain: 1.5, Voices: 3, Spread: 8, Width: .4),
            new(Triangle, Pitch: 164, PitchTo: 196, Sweep: .25, At: .9, Attack: .2, Hold: 1.5, Decay: .5, Gain: .7),
            new(Saw, Pitch: 122, PitchTo: 147, Sweep: .2, At: 3, Attack: .12, Hold: 1.6, Decay: .9, LowPass: 600, LowPassTo: 1700, Vibrato: .3,
                VibratoRate: 4.8, VibratoAfter: .5, Gain: 1.6, Voices: 3, Spread: 9, Width: .5),
            new(Triangle, Pitch: 245, PitchTo: 294, Sweep: .2, At: 3, Attack: .16, Hold: 1.6, Decay: .9, Gain: .7),
        ], Room: .4, Drive: 1.3),

        // Smaller horns answer from all sides, feet run, and many throats shout one word.
        new("clans-answer",
        [
            new(Saw, Pitch: 190, PitchTo: 220, Sweep: .1, Attack: .06, Hold: .5, Decay: .4, LowPass: 1500, Gain: .7, Pan: -.7),
            new(Saw, Pitch: 252, PitchTo: 294, Sweep: .1, At: .45, Attack: .06, Hold: .5, Decay: .4, LowPass: 1700, Gain: .7, Pan: .7),
            new(Saw, Pitch: 130, PitchTo: 95, At: 1, Attack: .05, Hold: .5, Decay: .6, BandPass: 700, BandPassTo: 480, Resonance: 1, Vibrato: 1.5,
                VibratoRate: 13, Gain: 1.6, Voices: 6, Spread: 60, Width: .9),
            new(Noise, At: 1, Attack: .06, Hold: .5, Decay: .6, BandPass: 900, BandPassTo: 600, Resonance: 1, Gain: .7, Width: .9),
            new(Sine, Pitch: 90, PitchTo: 50, At: .8, Decay: .1, Gain: .9, Times: 14, Every: .11, Disorder: .5),
        ], Room: .28, Drive: 1.3),

        // Twenty cups whistle past, and a mountain slurps them all.
        new("coffee-is-gone",
        [
            new(Noise, Attack: .05, Decay: .1, BandPass: 1800, BandPassTo: 900, Resonance: 1.4, Gain: 1.3, Times: 10, Every: .1, Disorder: .5, Width: .9),
            new(Noise, At: 1.1, Attack: .5, Hold: .3, Decay: .1, BandPass: 700, BandPassTo: 2600, Resonance: 2.2, Tremolo: .7, TremoloRate: 24,
                Gain: 1.1, Width: .4),
            new(Sine, Pitch: 190, PitchTo: 70, Sweep: .16, At: 2, Decay: .25, Gain: 1.5, Times: 2, Every: .3),
            .. Ring(1150, .12, .25, Plate, at: 2.1, times: 5, every: .09, step: -1.5),
        ], Room: .3),

        // Tin in the grass, and nothing spilled.
        new("coffee-is-back",
        [
            new(Noise, Attack: .05, Decay: .1, BandPass: 900, BandPassTo: 1900, Resonance: 1.4, Gain: .6, Times: 12, Every: .12, Disorder: .4, Width: .9),
            .. Ring(1568, .16, .4, Plate, at: 1.2, times: 12, every: .12, step: .5),
        ], Room: .25),

        // All of them, and they mean it.
        new("army-boos",
        [
            new(Saw, Pitch: 185, PitchTo: 120, Sweep: 1.1, Attack: .1, Hold: .7, Decay: .5, BandPass: 430, BandPassTo: 330, Resonance: 1.3, Vibrato: .5,
                VibratoRate: 6, Gain: 1.6, Voices: 7, Spread: 80, Width: .9, Times: 2, Every: 1.5, Step: -1, Disorder: .06),
            new(Saw, Pitch: 262, PitchTo: 175, Sweep: 1.1, At: .08, Attack: .12, Hold: .6, Decay: .5, BandPass: 760, BandPassTo: 560, Resonance: 1.5,
                Vibrato: .5, VibratoRate: 5, Gain: .9, Voices: 5, Spread: 90, Width: .9, Times: 2, Every: 1.5, Disorder: .08),
            new(Sine, Pitch: 2300, PitchTo: 1500, Sweep: .3, At: 1, Attack: .03, Hold: .2, Decay: .2, Gain: .25, Pan: .5),
        ], Room: .25, Drive: 1.1),

        // He draws breath, the last chord slides into his mouth, and he swallows.
        new("music-is-gone",
        [
            new(Noise, Attack: 1.1, Decay: .1, BandPass: 500, BandPassTo: 3200, Resonance: 1.3, Gain: .9, Width: .8),
            new(Saw, Pitch: 349, PitchTo: 1400, Sweep: 1.1, Bend: 2, Attack: .05, Hold: .9, Decay: .08, LowPass: 2600, Gain: .5, Voices: 3, Spread: 12,
                Width: .6),
            new(Saw, Pitch: 523, PitchTo: 2100, Sweep: 1.1, Bend: 2, Attack: .05, Hold: .9, Decay: .08, LowPass: 2600, Gain: .4, Voices: 3, Spread: 12,
                Width: .6),
            new(Sine, Pitch: 170, PitchTo: 62, Sweep: .18, At: 1.3, Decay: .3, Gain: 1.6),
            new(Noise, At: 1.3, Decay: .07, LowPass: 700, Gain: 1),
        ], Room: .4),

        // The wind turns toward him, every tone sinks, and then it is very quiet around a slow heart.
        new("night-falls",
        [
            new(Noise, Attack: 2.6, Hold: .5, Decay: .7, BandPass: 2400, BandPassTo: 160, Resonance: 1, Gain: 1, Width: .9),
            new(Triangle, Pitch: 392, PitchTo: 98, Sweep: 3.6, Attack: 1, Hold: 1.8, Decay: 1.2, LowPass: 1600, LowPassTo: 240, Gain: .7, Voices: 3,
                Spread: 9, Width: .6),
            new(Triangle, Pitch: 466, PitchTo: 104, Sweep: 3.8, Attack: 1.2, Hold: 1.6, Decay: 1.2, LowPass: 1600, LowPassTo: 240, Gain: .5, Voices: 3,
                Spread: 9, Width: .6),
            new(Sine, Pitch: 58, PitchTo: 34, Sweep: .2, At: 3.9, Decay: .5, Gain: 1.7, Times: 3, Every: 1.1),
            new(Sine, Pitch: 50, PitchTo: 30, Sweep: .2, At: 4.15, Decay: .5, Gain: 1.3, Times: 3, Every: 1.1),
        ], Room: .4),

        // One switch after the other, some of them twice.
        new("lamps-on",
        [
            new(Noise, Decay: .018, BandPass: 2900, Resonance: 2.5, Gain: 1.2, Times: 14, Every: .12, Disorder: .5, Width: .7),
            new(Pulse, Pitch: 210, Decay: .03, LowPass: 1400, Gain: .35, Times: 14, Every: .12, Disorder: .5, Width: .7),
            new(Triangle, Pitch: 1320, Attack: .3, Hold: .9, Decay: .9, LowPass: 2600, Gain: .1, Voices: 3, Spread: 14, Width: .8),
        ], Room: .12),

        // The king's two notes, from behind the mountains.
        new("horn-far-off",
        [
            new(Triangle, Pitch: 164, PitchTo: 196, Sweep: .25, Attack: .3, Hold: 1.2, Decay: .7, LowPass: 620, Vibrato: .25, VibratoRate: 4.6,
                VibratoAfter: .5, Gain: .9, Voices: 2, Spread: 7, Width: .3),
            new(Triangle, Pitch: 245, PitchTo: 294, Sweep: .2, At: 1.8, Attack: .25, Hold: 1.4, Decay: 1.1, LowPass: 700, Vibrato: .3,
                VibratoRate: 4.8, VibratoAfter: .5, Gain: .9, Voices: 2, Spread: 8, Width: .3),
        ], Room: .75),

        // Dry wood that has waited for years.
        new("fire-is-lit",
        [
            new(Noise, Attack: .12, Hold: .1, Decay: .7, BandPass: 260, BandPassTo: 900, Resonance: .7, Gain: 1.8, Width: .5),
            new(Noise, At: .25, Decay: .02, BandPass: 2400, Resonance: 2, Gain: 1.1, Times: 12, Every: .11, Disorder: .9, Width: .7),
        ], Room: .15),

        // Snow on embers.
        new("fire-is-out",
        [
            new(Noise, Attack: .02, Hold: .1, Decay: .9, BandPass: 5200, BandPassTo: 1600, Resonance: .8, Gain: 1.2, Width: .5),
            new(Sine, Pitch: 150, PitchTo: 60, Sweep: .15, Decay: .25, Gain: 1.2),
        ], Room: .15),

        // A warm wind rises, and small bells climb up as everything opens.
        new("spring-comes",
        [
            new(Noise, Attack: 1.8, Hold: 1.6, Decay: 2.5, BandPass: 450, BandPassTo: 2200, Resonance: .8, Gain: .7, Width: .9),
            new(Triangle, Pitch: 196, Attack: 1.2, Hold: 2.8, Decay: 2.5, Gain: .6, Voices: 3, Spread: 7, Width: .6),
            new(Triangle, Pitch: 294, At: .8, Attack: 1.2, Hold: 2, Decay: 2.5, Gain: .5, Voices: 3, Spread: 7, Width: .6),
            new(Triangle, Pitch: 494, At: 1.8, Attack: 1.2, Hold: 1, Decay: 2.5, Gain: .4, Voices: 3, Spread: 7, Width: .6),
            .. bells.SelectMany(static bell => Ring(bell.Pitch, 1.4, .5, Glass, at: bell.At)),
        ], Room: .35),

        // Three times hooray, some of them too early, and a few who whistle.
        new("army-cheers",
        [
            new(Saw, Pitch: 150, PitchTo: 215, Sweep: .3, Attack: .07, Hold: .4, Decay: .5, BandPass: 480, BandPassTo: 760, Resonance: 1, Vibrato: .5,
                VibratoRate: 7, Gain: 1.6, Voices: 7, Spread: 70, Width: .9, Times: 3, Every: 1.15, Step: .7, Disorder: .06),
            new(Saw, Pitch: 225, PitchTo: 320, Sweep: .28, At: .05, Attack: .07, Hold: .4, Decay: .5, BandPass: 1000, BandPassTo: 1900, Resonance: 1.4,
                Vibrato: .5, VibratoRate: 6, Gain: 1.1, Voices: 5, Spread: 90, Width: .9, Times: 3, Every: 1.15, Step: .7, Disorder: .08),
            new(Noise, Attack: .1, Hold: .4, Decay: .6, BandPass: 700, BandPassTo: 1600, Resonance: .9, Gain: .6, Width: .9, Times: 3, Every: 1.15),
            new(Sine, Pitch: 1500, PitchTo: 2600, Sweep: .25, At: 1.5, Attack: .03, Hold: .2, Decay: .2, Gain: .3, Pan: -.6, Times: 2, Every: 1.3),
            new(Noise, At: .6, Decay: .03, BandPass: 1500, Resonance: 1.2, Gain: .7, Times: 26, Every: .13, Disorder: .9, Width: .9),
        ], Room: .25, Drive: 1.1),

        // It groans for just long enough to step aside, then breaks and comes down.
        new("great-bone",
        [
            new(Saw, Pitch: 46, PitchTo: 70, Attack: .1, Hold: .8, Decay: .3, BandPass: 420, BandPassTo: 900, Resonance: 2, Tremolo: .8,
                TremoloRate: 17, Gain: 1),
            new(Noise, At: .1, Decay: .04, BandPass: 1900, BandPassTo: 1100, Resonance: 2, Gain: 1.3, Times: 6, Every: .19, Hurry: .85, Disorder: .4),
            new(Noise, At: 1.48, Decay: .4, LowPass: 2600, LowPassTo: 180, Gain: 2, Width: .4),
            new(Sine, Pitch: 96, PitchTo: 32, Sweep: .12, At: 1.48, Decay: .7, Gain: 1.8),
            ..Ring(210, .1, .7, Bar, at: 1.5, times: 4, every: .1, step: -3),
        ], Room: .22, Drive: 1.4),

        // The same with a mountain behind it: rock tears, air is pushed aside, and finally teeth rain down.
        new("great-skull",
        [
            new(Saw, Pitch: 34, PitchTo: 58, Attack: .2, Hold: 1, Decay: .4, BandPass: 300, BandPassTo: 700, Resonance: 2, Tremolo: .8,
                TremoloRate: 14, Gain: 1.2, Voices: 2, Spread: 14),
            new(Dust, Pitch: 60, Attack: .3, Hold: .9, Decay: .5, BandPass: 1100, BandPassTo: 600, Resonance: 1.5, Gain: .9, Width: .8),
            new(Noise, At: 1.5, Decay: .9, LowPass: 2200, LowPassTo: 120, Gain: 2.2, Width: .6),
            new(Sine, Pitch: 78, PitchTo: 24, Sweep: .2, At: 1.5, Decay: 1.1, Gain: 2.2),
            ..Ring(330, .08, .5, Bar, at: 1.9, times: 7, every: .12, step: 1, fall: .9),
        ], Room: .34, Drive: 1.5),

        // A wet pop, a sneeze, and frost that settles.
        new("plant-bursts",
        [
            new(Sine, Pitch: 320, PitchTo: 90, Sweep: .05, Decay: .12, Gain: 1.2),
            new(Noise, Decay: .25, BandPass: 1700, BandPassTo: 500, Resonance: .8, Gain: 1.6, Width: .4),
            new(Noise, At: .03, Attack: .02, Decay: .5, BandPass: 3800, BandPassTo: 5200, Resonance: 1, Gain: .6, Width: .7),
            ..Ring(1500, .1, .3, Glass, at: .08, times: 6, every: .06, step: -3, fall: .8),
        ], Room: .16, Drive: 1.3, Takes: 3),
    ];
}

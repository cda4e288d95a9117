using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The sounds of the characters who hide in the stages.</summary>
internal static class CurioSounds
{
    public static readonly Effect[] All =
    [
        // Small and wet.
        new("worm-step",
        [
            new(Sine, Pitch: 260, PitchTo: 520, Sweep: .09, Decay: .1, Gain: .9),
            new(Noise, Attack: .01, Decay: .09, BandPass: 900, BandPassTo: 1900, Resonance: 2.2, Gain: .8),
        ], Takes: 3),

        // A stone that has had an idea.
        new("monolith",
        [
            .. Ring(65, 3.2, 1, Glass),
            new(Saw, Pitch: 98, PitchTo: 131, Sweep: 2.4, Attack: 1.2, Hold: .8, Decay: 1.4,
                LowPass: 500, LowPassTo: 2600, Vibrato: 4, VibratoRate: 5, Gain: .7, Width: .8),
            new(Saw, Pitch: 147, PitchTo: 196, Sweep: 2.4, Attack: 1.4, Hold: .8, Decay: 1.4,
                LowPass: 500, LowPassTo: 2600, Vibrato: 4, VibratoRate: 4.3, Gain: .6, Width: .8),
        ], Room: .4),

        // Everyone talks at once.
        new("monkeys",
        [
            new(Saw, Pitch: 620, PitchTo: 980, Sweep: .1, Attack: .01, Hold: .04, Decay: .09,
                BandPass: 1400, Resonance: 1.8, Gain: 1.1, Times: 5, Every: .16, Step: 1.5, Hurry: .9, Pan: -.3),
            new(Saw, Pitch: 780, PitchTo: 520, Sweep: .12, Attack: .01, Hold: .04, Decay: .1,
                BandPass: 1800, Resonance: 1.8, Gain: .9, At: .1, Times: 4, Every: .21, Step: -1, Pan: .3),
        ], Room: .1, Takes: 2),

        new("sip",
        [
            new(Noise, Attack: .12, Decay: .1, BandPass: 1600, BandPassTo: 3400, Resonance: 2, Gain: 1, Times: 2, Every: .3),
            new(Sine, Pitch: 220, PitchTo: 150, Sweep: .2, At: .8, Attack: .05, Hold: .1, Decay: .25, Gain: .7),
        ]),

        new("coffee-machine",
        [
            new(Noise, Attack: .2, Hold: 1, Decay: .4, BandPass: 2600, BandPassTo: 1500, Resonance: 1.2, Gain: .8, Width: .4),
            new(Pulse, Pitch: 70, Attack: .05, Hold: 1.1, Decay: .2, LowPass: 500, Tremolo: .8, TremoloRate: 21, Gain: .8),
            .. Ring(1320, .6, .4, Glass, at: 1.6),
        ]),

        // The captain says goodbye to nobody in particular.
        new("captain-leaves",
        [
            new(Pulse, Pitch: 392, Attack: .01, Hold: .08, Decay: .12, LowPass: 2400, Gain: .8, Times: 2, Every: .13),
            new(Pulse, Pitch: 523, At: .26, Attack: .01, Hold: .25, Decay: .3, LowPass: 2600, Vibrato: 6, VibratoRate: 6, Gain: .9),
            .. Ring(1046, .9, .3, Glass, at: .5),
        ], Room: .2),
    ];
}

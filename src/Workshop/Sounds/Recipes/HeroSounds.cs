using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The special abilities of heroes, and pilots who have lost their machine.</summary>
internal static class HeroSounds
{
    public static readonly Effect[] All =
    [
        new("hero-marine-shield-on",
        [
            new(Sine, Pitch: 220, PitchTo: 660, Sweep: .25, Attack: .02, Hold: .1, Decay: .5, Bell: 2, BellRatio: 1.5, Gain: .8, Width: .5, Spread: 10),
            new(Noise, Attack: .12, Decay: .3, BandPass: 500, BandPassTo: 2400, Resonance: 2, Gain: .5, Width: .6),
            new(Sine, Pitch: 140, PitchTo: 60, Decay: .25, Gain: 1.2),
        ], Room: .2),

        new("hero-marine-shield-off",
        [
            new(Sine, Pitch: 620, PitchTo: 170, Sweep: .3, Decay: .45, Bell: 2, BellRatio: 1.5, Gain: .8, Width: .5, Spread: 10),
            new(Noise, Decay: .3, BandPass: 2200, BandPassTo: 350, Resonance: 2, Gain: .7, Width: .6),
        ], Room: .2),

        new("hero-marine-return",
        [
            new(Sine, Pitch: 900, PitchTo: 300, Sweep: .08, Decay: .16, Bell: 3, BellRatio: 1.4, Gain: .8),
            new(Noise, Decay: .06, BandPass: 2500, Gain: .9),
            new(Sine, Pitch: 180, PitchTo: 70, Decay: .14, Gain: 1.1),
        ], Takes: 2),

        new("hero-marine-mega-shot",
        [
            new(Noise, Decay: .12, LowPass: 6000, LowPassTo: 900, Gain: 1.2, Width: .3),
            new(Saw, Pitch: 320, PitchTo: 70, Sweep: .09, Decay: .16, LowPass: 2400, Drive: 3, Gain: .9),
            new(Sine, Pitch: 160, PitchTo: 42, Sweep: .1, Decay: .3, Gain: 1.6),
            new(Sine, Pitch: 1300, PitchTo: 500, Sweep: .12, Decay: .14, Bell: 2, BellRatio: 1.5, Gain: .3),
        ], Room: .12, Takes: 3),

        new("hero-marine-overheat",
        [
            new(Dust, Pitch: 320, Decay: .3, BandPass: 3200, BandPassTo: 1600, Resonance: 1.4, Gain: .7, Width: .4),
            new(Noise, Attack: .01, Decay: .28, HighPass: 2500, Gain: .5, Width: .5),
        ]),

        new("hero-mecha-stomp",
        [
            new(Sine, Pitch: 110, PitchTo: 30, Sweep: .25, Decay: .8, Gain: 2, Drive: 2),
            new(Noise, Decay: .35, LowPass: 2600, LowPassTo: 200, Gain: 1.3, Width: .4),
            new(Saw, Pitch: 85, PitchTo: 45, Decay: .18, LowPass: 900, Drive: 3, Gain: .8),
            new(Dust, Pitch: 60, At: .08, Decay: .7, BandPass: 700, Resonance: 1, Gain: .7, Width: .7),
        ], Room: .22),

        new("hero-mecha-blender",
        [
            new(Noise, Decay: 0, BandPass: 900, Resonance: 3, Tremolo: .9, TremoloRate: 7.5, Gain: 1, Width: .5),
            new(Saw, Pitch: 120, Decay: 0, LowPass: 1400, Drive: 2, Tremolo: .6, TremoloRate: 7.5, Gain: .5, Voices: 2),
            new(Sine, Pitch: 1900, Decay: 0, Vibrato: 3, VibratoRate: 7.5, Tremolo: .9, TremoloRate: 7.5, Gain: .15, Width: .6),
        ], Loop: 1.6),

        new("pilot-eject",
        [
            new(Noise, Decay: .5, LowPass: 5000, LowPassTo: 500, Gain: 1.2, Width: .3),
            new(Sine, Pitch: 150, PitchTo: 55, Decay: .25, Gain: 1.3),
            new(Saw, Pitch: 180, PitchTo: 620, Sweep: .35, Decay: .35, LowPass: 1600, Gain: .35),
        ], Room: .15),

        new("pilot-parachute",
        [
            new(Noise, Attack: .01, Decay: .22, LowPass: 1800, LowPassTo: 300, Gain: 1.3, Width: .4),
            new(Sine, Pitch: 120, PitchTo: 60, Decay: .14, Gain: .9),
            new(Dust, Pitch: 90, At: .12, Decay: .5, BandPass: 1300, Resonance: .8, Tremolo: .6, TremoloRate: 14, Gain: .5, Width: .6),
        ]),
    ];
}

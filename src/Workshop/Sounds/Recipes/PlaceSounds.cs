using Quellmarch.Workshop.Sounds.Effects;
using static Quellmarch.Workshop.Sounds.Recipes.Ingredients;
using static Quellmarch.Workshop.Sounds.Synthesis.Wave;

namespace Quellmarch.Workshop.Sounds.Recipes;

/// <summary>The background sounds of a place: beds, and a few recurring events.</summary>
internal static class PlaceSounds
{
    public static readonly Effect[] All =
    [
        new("wind",
        [
            new(Noise, Decay: 0, BandPass: 330, Resonance: 1.1, Vibrato: 9, VibratoRate: .125, Gain: 1.4, Tremolo: .6, TremoloRate: .0625, Width: .5),
            new(Noise, Decay: 0, BandPass: 620, Resonance: 2.4, Vibrato: 7, VibratoRate: .19, Gain: .55, Tremolo: .7, TremoloRate: .25, Width: .8),
            new(Noise, Decay: 0, LowPass: 170, Vibrato: 4, VibratoRate: .08, Gain: 1.3, Width: .4),
            new(Noise, Decay: 0, BandPass: 1700, Resonance: 1, Vibrato: 6, VibratoRate: .31, Gain: .1, Tremolo: .8, TremoloRate: .125, Width: .9),
        ], Room: .1, Loop: 16),

        new("lava",
        [
            new(Noise, Decay: 0, LowPass: 120, Vibrato: 5, VibratoRate: .2, Gain: 2.2, Width: .5),
            new(Noise, Decay: 0, BandPass: 300, Resonance: .8, Vibrato: 5, VibratoRate: .33, Gain: .5, Tremolo: .5, TremoloRate: .5, Width: .7),
            new(Dust, Pitch: 5, Decay: 0, BandPass: 800, Resonance: 3, Gain: 1.2, Width: .9),
            new(Sine, Pitch: 75, PitchTo: 190, At: .4, Attack: .02, Decay: .22, Gain: .8, Times: 13, Every: .9, Disorder: .8, Step: .3, Pan: -.3),
            new(Sine, Pitch: 110, PitchTo: 260, At: .9, Attack: .015, Decay: .14, Gain: .5, Times: 16, Every: .73, Disorder: .8, Pan: .35),
        ], Room: .2, Loop: 12),

        new("machine-hall",
        [
            new(Saw, Pitch: 55, Decay: 0, LowPass: 330, Gain: .28, Voices: 2, Spread: 9, Width: .5, Tremolo: .4, TremoloRate: .25),
            new(Noise, Decay: 0, BandPass: 420, Resonance: .6, Gain: .75, Tremolo: .4, TremoloRate: .5, Width: .8),
            new(Noise, Decay: 0, BandPass: 1500, Resonance: .8, Gain: .12, Tremolo: .7, TremoloRate: .25, Width: .9),
            new(Noise, At: .5, Attack: .02, Decay: .4, BandPass: 700, BandPassTo: 350, Resonance: 1.2, Gain: .8, Times: 6, Every: 2, Pan: -.4),
            new(Sine, Pitch: 95, PitchTo: 50, At: .95, Decay: .3, Gain: .9, Times: 6, Every: 2, Pan: -.2),
            ..Ring(230, .35, .12, Plate, at: 1, times: 6, every: 2),
            new(Noise, At: 5.3, Attack: .1, Hold: .2, Decay: .9, HighPass: 900, LowPass: 2800, Gain: .12, Width: .5),
        ], Room: .3, Loop: 12),
    ];
}

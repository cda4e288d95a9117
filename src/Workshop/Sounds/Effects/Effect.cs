using Quellmarch.Workshop.Sounds.Synthesis;

namespace Quellmarch.Workshop.Sounds.Effects;

/// <summary>A short sound made of a few layers.</summary>
/// <param name="Room">The amount of reverb.</param>
/// <param name="Drive">Above 0, it blends the layers together.</param>
/// <param name="Loop">The length of a loop; 0 for a sound that ends.</param>
/// <param name="Echo">Seconds between its echoes, or 0.</param>
/// <param name="Takes">Sounds that are heard often have several takes. Each mixes the layers differently, and varies the time between them.</param>
internal sealed record Effect(string Name, Layer[] Layers, double Room = .1, double Drive = 0, double Loop = 0, double Echo = 0, int Takes = 1)
{
    private const int Echoes = 3;
    private const double Remix = .5; // in a different take, a layer is up to 3 dB louder or quieter

    public Samples Play(int take)
    {
        var sound = Samples.OfSeconds(Loop > 0 ? Loop : Length);
        var shift = 1 + (take == 1 ? 0 : take % 2 == 0 ? .06 : -.05) * (take / 2);
        var seed = (uint)(Name.Sum(letter => letter * 31) + take * 1009);
        var dice = new Dice(seed * 2654435761u);
        foreach (var layer in Layers)
            Synthesizer.Play(Shift(layer, shift), sound, default(Note) with { Loudness = take == 1 ? 1 : Math.Pow(2, dice.Next() * Remix) }, seed += 17, Loop);
        if (Drive > 0) sound.Overdrive(Drive);
        if (Echo > 0) Synthesis.Echo.Add(sound, Echo, .3, Echoes, Loop > 0);
        if (Room > 0) new Room(.4 + Room * 3, .6 + Room, .4).Add(sound, sound, Room, Loop > 0);
        return sound;
    }

    private double Length =>
        Layers.Max(layer => layer.At + layer.Times * layer.Every * Math.Max(1, layer.Hurry) + layer.Attack + layer.Hold + layer.Decay * 1.3)
        + (Room > 0 ? .3 + Room * 3 : 0) + Echo * (Echoes + 1);

    /// <summary>Makes a layer smaller and shorter, or larger and longer.</summary>
    private static Layer Shift(Layer layer, double factor) => layer with
    {
        At = layer.At / (factor * factor),
        Every = layer.Every / (factor * factor),
        Pitch = layer.Pitch * factor,
        PitchTo = layer.PitchTo * factor,
        BandPass = layer.BandPass < 40 ? layer.BandPass : layer.BandPass * factor,
        Decay = layer.Decay / factor,
    };
}

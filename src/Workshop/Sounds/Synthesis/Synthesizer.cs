namespace Quellmarch.Workshop.Sounds.Synthesis;

/// <summary>Plays layers into samples. Samples beyond the end of a loop are added at its start.</summary>
internal static class Synthesizer
{
    private const int ControlMask = 15; // pitch and filters are updated every 16 samples

    /// <param name="loop">The loop's length in seconds, 0 for a sound that ends.</param>
    public static void Play(Layer layer, Samples into, Note note, uint seed, double loop)
    {
        var dice = new Dice(seed * 2654435761u);
        for (var i = 0; i < 4; i++) dice.Next(); // neighboring seeds begin with similar numbers
        var (at, gap, gain) = (note.At + layer.At, layer.Every, layer.Gain * note.Loudness);
        var pitch = note.Pitch > 0 ? note.Pitch : layer.Pitch;
        for (var i = 0; i < layer.Times; i++)
        {
            var late = i == 0 ? 0 : dice.Positive() * layer.Disorder * gap;
            var loudness = gain * (1 - layer.Disorder * .5 * dice.Positive());
            PlayOnce(layer, into, new Note(at + late, pitch, note.Length, loudness, Math.Clamp(note.Pan + layer.Pan, -1, 1)), dice, loop);
            at += gap;
            gap *= layer.Hurry;
            gain *= layer.Fall;
            pitch *= Math.Pow(2, layer.Step / 12);
        }
    }

    private static void PlayOnce(Layer layer, Samples into, Note note, Dice dice, double loop)
    {
        if (layer.Width == 0) PlaySide(layer, into, note, 0, dice, loop);
        else
            for (var side = 0; side < 2; side++)
                PlaySide(layer, into, note with { Pan = Math.Clamp(note.Pan + layer.Width * (side * 2 - 1), -1, 1) }, side, dice.Fork((uint)side), loop);
    }

    private static void PlaySide(Layer layer, Samples into, Note note, int side, Dice dice, double loop)
    {
        var bedSeconds = layer.Decay == 0 ? loop : 0;
        var course = new PitchCourse(layer, note.Pitch, bedSeconds);
        var sources = new Oscillators(layer, note.Pitch, side, dice, bedSeconds);
        var filters = new LayerFilters(layer);
        var envelope = new Envelope(layer, note.Length, loop);
        var tremoloRate = PitchCourse.Fit(layer.TremoloRate, bedSeconds) / Samples.Rate;
        var (toLeft, toRight) = (Math.Cos((note.Pan + 1) * Math.PI / 4) * note.Loudness, Math.Sin((note.Pan + 1) * Math.PI / 4) * note.Loudness);
        var (left, right) = (into.Left, into.Right);
        var place = (int)(note.At * Samples.Rate);
        var pitch = note.Pitch;
        for (var i = 0; envelope.MoveTo(i); i++, place++)
        {
            if ((i & ControlMask) == 0)
            {
                (pitch, var part, var factor) = course.At(i / (double)Samples.Rate);
                filters.Move(pitch, part, factor);
            }
            var sample = filters.Run(sources.Next(pitch, envelope.Level));
            if (layer.Drive > 0) sample = Math.Tanh(sample * (1 + layer.Drive)) * .8;
            sample *= envelope.Level;
            if (layer.Tremolo > 0) sample *= 1 - layer.Tremolo * (.5 + .5 * Waves.Sine(tremoloRate * i));
            if (place >= left.Length)
            {
                if (loop == 0) break;
                place %= left.Length;
            }
            left[place] += (float)(sample * toLeft);
            right[place] += (float)(sample * toRight);
        }
    }
}

namespace Quellmarch.Workshop.Sounds.Synthesis;

/// <summary>Echoes that alternate between the sides and are duller than the sound.</summary>
internal static class Echo
{
    public static void Add(Samples sound, double seconds, double share, int times, bool loops)
    {
        var source = new[] { Darken(sound.Left), Darken(sound.Right) };
        for (var k = 1; k <= times; k++)
            for (var side = 0; side < 2; side++)
                Add(source[(side + k) % 2], sound.Channels[side], (int)(seconds * Samples.Rate * k), (float)Math.Pow(share, k), loops);
    }

    private static void Add(float[] source, float[] into, int delay, float gain, bool loops)
    {
        var length = into.Length;
        for (var i = Math.Min(delay, length); i < length; i++) into[i] += source[i - delay] * gain;
        for (var i = 0; loops && i < Math.Min(delay, length); i++) into[i] += source[((i - delay) % length + length) % length] * gain;
    }

    private static float[] Darken(float[] channel)
    {
        var dark = (float[])channel.Clone();
        for (var i = 1; i < dark.Length; i++) dark[i] = dark[i - 1] * .8f + dark[i] * .2f;
        return dark;
    }
}

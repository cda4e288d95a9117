using Quellmarch.Workshop.Drawing;

namespace Quellmarch.Workshop.Icons;

/// <summary>A picture for buttons and lists, 64 units wide. Its background color tells what it is for: see <see cref="Grounds"/>.</summary>
public sealed record Icon(string Name, Tone Ground, string Art);

/// <summary>
/// Red attacks, green helps, blue builds, violet is supernatural, steel gives orders, gold
/// trades, and night is the background of blue troops.
/// </summary>
internal static class Grounds
{
    public static readonly Tone Strike = new(0xe0493a, 0xff9a8a, 0x98261f);
    public static readonly Tone Help = new(0x6fd04a, 0xd0ff9a, 0x2f8f3a);
    public static readonly Tone Build = new(0x3f7fd0, 0x8fc4ff, 0x27508c);
    public static readonly Tone Wonder = new(0x8a52d6, 0xd9b0ff, 0x55309a);
    public static readonly Tone Order = new(0x4a5068, 0x7f88a8, 0x30344a);
    public static readonly Tone Trade = new(0xd8a13a, 0xffe08a, 0x8c5f1c);
    public static readonly Tone Night = new(0x3a5288, 0x7db4f5, 0x1f2d52);
    public static readonly Tone Frost = new(0x4f9ac8, 0xbdeaff, 0x2a5f8c);
    public static readonly Tone Life = new(0x3fb8ae, 0xc4fff2, 0x23716f);
    public static readonly Tone Brood = new(0x6a3a94, 0xc98bff, 0x3d2060);
    public static readonly Tone Machine = new(0x2f7f86, 0x8aeae0, 0x184c56);
    public static readonly Tone Stone = new(0x474d66, 0x9fe8ff, 0x262a3d);
    public static readonly Tone Earth = new(0x9f8263, 0xcdb08c, 0x745a45);
}

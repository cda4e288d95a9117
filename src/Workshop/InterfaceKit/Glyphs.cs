using System.Globalization;
using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.InterfaceKit;

/// <summary>
/// White signs for buttons and tabs, 48 units wide. Layers are separated by "|": "F path" fills, "S6 path" draws a line
/// of that width; "K" and "k" do the same in ink, on top of the white.
/// </summary>
internal static class Glyphs
{
    private const float Line = 3.5f; // the outline, on each side

    public static IReadOnlyDictionary<string, string> All { get; } = new Dictionary<string, string>
    {
        ["play"] = "F M-13,-19 L20,0 L-13,19Z",
        ["back"] = "S9 M8,-16 L-9,0 L8,16",
        ["next"] = "S9 M-8,-16 L9,0 L-8,16",
        ["down"] = "S9 M-16,-8 L0,9 L16,-8",
        ["check"] = "S8 M-15,1 L-4,12 L16,-11",
        ["click"] = "F M-5,-9 V20 L2,13.5 L7,24 L13,21 L8,11 L17,10.5Z|S5 M-7,-17 L-9,-23 M-14,-10 L-20,-12 M3,-16 L7,-22",
        ["plus"] = "S9 M-15,0 H15 M0,-15 V15",
        ["cross"] = "S9 M-12,-12 L12,12 M12,-12 L-12,12",
        ["gear"] = "S9 M0,-20 V20 M-20,0 H20 M-14,-14 L14,14 M14,-14 L-14,14|F M-15,0 a15,15 0 1,0 30,0 a15,15 0 1,0 -30,0Z|K M-6,0 a6,6 0 1,0 12,0 a6,6 0 1,0 -12,0Z",
        ["lock"] = "S6 M-9,-2 V-10 A9,9 0 0,1 9,-10 V-2|F M-15,-3 H15 V17 H-15Z|K M-4,5 a4,4 0 1,0 8,0 a4,4 0 1,0 -8,0Z|k4 M0,6 V12",
        ["restart"] = "S8 M15,6 A16,16 0 1,1 9,-13|F M4,-24 L22,-13 L6,-1Z",
        ["heroes"] = "F M-14,-5 C-14,-17 -8,-24 1,-24 C11,-24 17,-17 17,-6 C17,5 11,10 1,10 C-8,10 -14,5 -14,-5Z|F M-21,23 C-21,11 -12,14 1,14 C13,14 21,11 21,23Z|K M1,-13 H12 V-2 H1Z",
        ["upgrades"] = "F M0,-23 L20,-3 H9 V8 H-9 V-3 H-20Z|F M-9,14 H9 V21 H-9Z",
        ["store"] = "S5 M-12,-6 L-5,-20 M12,-6 L5,-20|F M-22,-8 H22 L17,20 H-17Z|k4 M-8,0 V12 M0,0 V12 M8,0 V12",
        ["trophy"] = "S5 M-12,-16 H-21 C-21,-5 -17,-1 -10,-1 M12,-16 H21 C21,-5 17,-1 10,-1|F M-13,-21 H13 V-7 C13,5 7,8 4,10 V15 H11 V21 H-11 V15 H-4 V10 C-7,8 -13,5 -13,-7Z",
        ["flag"] = "S6 M-13,-22 V22|F M-11,-21 H19 L11,-11 L19,0 H-11Z",
        ["target"] = "S5 M-14,0 a14,14 0 1,0 28,0 a14,14 0 1,0 -28,0 M-23,0 H-7 M7,0 H23 M0,-23 V-7 M0,7 V23",
        ["mine"] = "S5 M-19,2 L-24,-8 M19,2 L24,-8 M0,-8 V-20|F M-22,14 C-22,-12 22,-12 22,14Z|K M-5,4 a5,5 0 1,0 10,0 a5,5 0 1,0 -10,0Z",
        ["shield"] = "F M0,-22 L19,-15 V0 C19,13 9,20 0,24 C-9,20 -19,13 -19,0 V-15Z|k4 M0,-11 V11 M-9,0 H9",
        ["heart"] = "F M0,21 C-34,-2 -20,-24 -8,-19 C-3,-17 0,-12 0,-9 C0,-12 3,-17 8,-19 C20,-24 34,-2 0,21Z",
        ["sword"] = "F M14,-22 L22,-22 L22,-14 L2,8 L-8,-2Z|S6 M-14,-2 L2,14|S7 M-8,8 L-17,17",
        ["bolt"] = "F M5,-24 L-15,4 H-2 L-6,24 L15,-6 H2Z",
        ["speed"] = "S8 M-15,-15 L0,0 L-15,15 M3,-15 L18,0 L3,15",
        ["psi"] = "F M0,-23 L9,-8 L23,0 L9,8 L0,23 L-9,8 L-23,0 L-9,-8Z|K M-4,0 a4,4 0 1,0 8,0 a4,4 0 1,0 -8,0Z",
        ["gun"] = "F M-22,-11 H10 V-8 H23 V-2 H10 V2 H0 L-3,9 H-8 L-10,19 H-19 L-15,2 H-22Z",
        ["pause"] = "F M-13,-18 H-4 V18 H-13Z|F M4,-18 H13 V18 H4Z",
        ["minus"] = "S9 M-15,0 H15",
        ["mute"] = "F M-21,-7 H-12 L-1,-17 V17 L-12,7 H-21Z|S5 M8,-7 L20,7 M20,-7 L8,7",
        ["info"] = "F M-5,-22 h10 v9 h-10Z|F M-8,-7 H5 V12 H10 V20 H-10 V12 H-5 V0 H-8Z",
        ["alert"] = "F M-6,-24 H6 L4,6 H-4Z|F M-6,16 a6,6 0 1,0 12,0 a6,6 0 1,0 -12,0Z",
        ["star"] = "F M0,-23 L6.5,-8 L22,-7 L10,3 L14,19 L0,10.5 L-14,19 L-10,3 L-22,-7 L-6.5,-8Z",
        ["clock"] = "S5 M-19,0 a19,19 0 1,0 38,0 a19,19 0 1,0 -38,0 M0,-11 V0 L8,5",
        ["skull"] = "F M-19,-4 C-19,-18 -11,-23 0,-23 C11,-23 19,-18 19,-4 C19,4 15,8 12,9 V20 H-12 V9 C-15,8 -19,4 -19,-4Z|K M-13,-3 a5.5,5.5 0 1,0 11,0 a5.5,5.5 0 1,0 -11,0Z M2,-3 a5.5,5.5 0 1,0 11,0 a5.5,5.5 0 1,0 -11,0Z|k3 M-4,14 V19 M4,14 V19",
    };

    public static void Draw(SKCanvas canvas, string art, uint colour = Colour.White)
    {
        var layers = art.Split('|');
        foreach (var behind in (ReadOnlySpan<bool>)[true, false])
            foreach (var layer in layers)
            {
                var blank = layer.IndexOf(' ');
                var inked = char.IsLower(layer[0]) || layer[0] == 'K';
                var width = blank > 1 ? float.Parse(layer.AsSpan(1, blank - 1), CultureInfo.InvariantCulture) : 0;
                using var path = SKPath.ParseSvgPathData(layer[blank..]);
                var tone = inked ? Colour.Ink : colour;
                using var paint = behind ? Colour.Line(Colour.Ink, width + 2 * Line) : width > 0 ? Colour.Line(tone, width) : Colour.Fill(tone);
                if (!behind || !inked)
                    canvas.DrawPath(path, paint);
            }
    }
}

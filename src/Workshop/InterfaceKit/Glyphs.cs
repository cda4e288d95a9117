using System.Globalization;
using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.InterfaceKit;

/// <summary>
/// White signs for buttons, tabs and upgrades, 48 units wide. Layers are separated by "|": "F path" fills, "S6 path" draws a line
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
        ["strike"] = "F M-7,-24 H7 L4,8 H-4Z|F M0,22 L-20,12 L-9,8 L-14,-4 L0,4 L14,-4 L9,8 L20,12Z",
        ["bomb"] = "F M-18,7 a15,15 0 1,0 30,0 a15,15 0 1,0 -30,0Z|S5 M6,-6 L13,-14|F M18,-26 l2,7 l6,2 l-6,3 l-3,7 l-3,-7 l-6,-3 l7,-2Z",
        ["mine"] = "S5 M-19,2 L-24,-8 M19,2 L24,-8 M0,-8 V-20|F M-22,14 C-22,-12 22,-12 22,14Z|K M-5,4 a5,5 0 1,0 10,0 a5,5 0 1,0 -10,0Z",
        ["rocket"] = "F M20,-20 C20,-4 10,8 -2,14 L-14,2 C-8,-10 4,-20 20,-20Z|F M-12,-6 L-22,2 L-13,5Z|F M6,12 L-2,22 L-5,13Z|S5 M-13,13 L-20,20|K M3,-7 a4,4 0 1,0 8,0 a4,4 0 1,0 -8,0Z",
        ["turret"] = "S7 M6,-9 H23|F M-16,-19 H9 V1 H-16Z|F M-20,21 L-12,5 H6 L14,21Z",
        ["heal"] = "F M-7,-20 H7 V-7 H20 V7 H7 V20 H-7 V7 H-20 V-7 H-7Z",
        ["shield"] = "F M0,-22 L19,-15 V0 C19,13 9,20 0,24 C-9,20 -19,13 -19,0 V-15Z|k4 M0,-11 V11 M-9,0 H9",
        ["heart"] = "F M0,21 C-34,-2 -20,-24 -8,-19 C-3,-17 0,-12 0,-9 C0,-12 3,-17 8,-19 C20,-24 34,-2 0,21Z",
        ["sword"] = "F M14,-22 L22,-22 L22,-14 L2,8 L-8,-2Z|S6 M-14,-2 L2,14|S7 M-8,8 L-17,17",
        ["flame"] = "F M1,-25 C5,-12 18,-6 17,8 C16,18 8,23 0,23 C-9,23 -17,18 -17,7 C-17,-1 -10,-6 -8,-14 C-4,-10 0,-14 1,-25Z|K M0,18 C-8,16 -6,6 0,0 C6,6 8,16 0,18Z",
        ["bolt"] = "F M5,-24 L-15,4 H-2 L-6,24 L15,-6 H2Z",
        ["speed"] = "S8 M-15,-15 L0,0 L-15,15 M3,-15 L18,0 L3,15",
        ["eye"] = "S5 M-22,0 C-10,-16 10,-16 22,0 C10,16 -10,16 -22,0Z|F M-6,0 a6,6 0 1,0 12,0 a6,6 0 1,0 -12,0Z",
        ["psi"] = "F M0,-23 L9,-8 L23,0 L9,8 L0,23 L-9,8 L-23,0 L-9,-8Z|K M-4,0 a4,4 0 1,0 8,0 a4,4 0 1,0 -8,0Z",
        ["gun"] = "F M-22,-11 H10 V-8 H23 V-2 H10 V2 H0 L-3,9 H-8 L-10,19 H-19 L-15,2 H-22Z",
        ["mecha"] = "S7 M-9,8 L-12,20 M9,8 L12,20|F M-16,-19 H16 V8 H-16Z|k5 M-7,-7 H9",
        ["tower"] = "F M-14,22 L-9,-2 H9 L14,22Z|F M-17,-21 H-9 V-15 H-4 V-21 H4 V-15 H9 V-21 H17 V-4 H-17Z",
        ["drone"] = "S5 M-23,-12 H-7 M7,-12 H23 M-15,-12 L-8,-2 M15,-12 L8,-2|F M-12,-5 H12 V10 L6,16 H-6 L-12,10Z|K M-4,4 a4,4 0 1,0 8,0 a4,4 0 1,0 -8,0Z",
        ["pause"] = "F M-13,-18 H-4 V18 H-13Z|F M4,-18 H13 V18 H4Z",
        ["minus"] = "S9 M-15,0 H15",
        ["mute"] = "F M-21,-7 H-12 L-1,-17 V17 L-12,7 H-21Z|S5 M7,-7 L20,7 M20,-7 L7,7",
        ["sound"] = "F M-21,-7 H-12 L-1,-17 V17 L-12,7 H-21Z|S5 M7,-8 Q13,0 7,8 M14,-14 Q24,0 14,14",
        ["mute"] = "F M-21,-7 H-12 L-1,-17 V17 L-12,7 H-21Z|S5 M8,-7 L20,7 M20,-7 L8,7",
        ["music"] = "S5 M-8,14 V-15 L14,-19 V10|F M-20,14 a6,5 0 1,0 12,0 a6,5 0 1,0 -12,0Z|F M2,10 a6,5 0 1,0 12,0 a6,5 0 1,0 -12,0Z",
        ["info"] = "F M-5,-22 h10 v9 h-10Z|F M-8,-7 H5 V12 H10 V20 H-10 V12 H-5 V0 H-8Z",
        ["alert"] = "F M-6,-24 H6 L4,6 H-4Z|F M-6,16 a6,6 0 1,0 12,0 a6,6 0 1,0 -12,0Z",
        ["fast"] = "F M-20,-17 L0,0 L-20,17Z|F M1,-17 L21,0 L1,17Z",
        ["star"] = "F M0,-23 L6.5,-8 L22,-7 L10,3 L14,19 L0,10.5 L-14,19 L-10,3 L-22,-7 L-6.5,-8Z",
        ["clock"] = "S5 M-19,0 a19,19 0 1,0 38,0 a19,19 0 1,0 -38,0 M0,-11 V0 L8,5",
        ["armour"] = "F M-10,-20 H10 L20,-12 L14,-4 V20 H-14 V-4 L-20,-12Z|k4 M0,-12 V14",
        ["grenade"] = "F M-17,7 a15,15 0 1,0 30,0 a15,15 0 1,0 -30,0Z|F M-8,-18 H6 V-6 H-8Z|S5 M6,-16 C15,-16 18,-8 17,0|k4 M-14,7 H10",
        ["rank"] = "S7 M-16,-7 L0,-19 L16,-7 M-16,7 L0,-5 L16,7 M-16,21 L0,9 L16,21",
        ["bullet"] = "F M-9,22 V-4 C-9,-14 -4,-21 0,-25 C4,-21 9,-14 9,-4 V22Z|k4 M-9,12 H9",
        ["skull"] = "F M-19,-4 C-19,-18 -11,-23 0,-23 C11,-23 19,-18 19,-4 C19,4 15,8 12,9 V20 H-12 V9 C-15,8 -19,4 -19,-4Z|K M-13,-3 a5.5,5.5 0 1,0 11,0 a5.5,5.5 0 1,0 -11,0Z M2,-3 a5.5,5.5 0 1,0 11,0 a5.5,5.5 0 1,0 -11,0Z|k3 M-4,14 V19 M4,14 V19",
        ["wrench"] = "S9 M-13,15 L5,-3|F M4,-20 C9,-24 14,-24 17,-22 L10,-14 L14,-10 L22,-17 C24,-11 21,-4 16,-1 C11,2 4,1 1,-3 C-3,-8 -1,-16 4,-20Z",
        ["flash"] = "F M0,-24 L5,-10 L17,-17 L10,-5 L24,0 L10,5 L17,17 L5,10 L0,24 L-5,10 L-17,17 L-10,5 L-24,0 L-10,-5 L-17,-17 L-5,-10Z",
        ["barrel"] = "F M-15,-21 H15 C18,-8 18,8 15,21 H-15 C-18,8 -18,-8 -15,-21Z|k3 M-16,-12 H16 M-16,13 H16|K M0,-9 C5,-2 6,1 6,3 a6,6 0 0,1 -12,0 C-6,1 -5,-2 0,-9Z",
        ["ghost"] = "F M-16,22 V-4 C-16,-17 -9,-23 0,-23 C9,-23 16,-17 16,-4 V22 L11,16 L5,22 L0,16 L-5,22 L-11,16Z|K M-10,-5 a4,5 0 1,0 8,0 a4,5 0 1,0 -8,0Z M2,-5 a4,5 0 1,0 8,0 a4,5 0 1,0 -8,0Z",
        ["weight"] = "S5 M-6,-13 a6,6 0 1,1 12,0|F M-14,-11 H14 L21,21 H-21Z|k4 M0,-3 V12 M-7,6 L0,13 L7,6",
        ["dropship"] = "F M0,-24 C7,-17 8,-7 8,2 L23,12 V18 L8,15 L5,22 H-5 L-8,15 L-23,18 V12 L-8,2 C-8,-7 -7,-17 0,-24Z|K M-3,-10 a3,5 0 1,0 6,0 a3,5 0 1,0 -6,0Z",
        ["coin"] = "F M-20,0 a20,20 0 1,0 40,0 a20,20 0 1,0 -40,0Z|k4 M7,-7 A10,10 0 1,0 7,7",
        ["tech"] = "F M0,-23 L20,-12 V12 L0,23 L-20,12 V-12Z|K M-8,0 a8,8 0 1,0 16,0 a8,8 0 1,0 -16,0Z",
        ["drill"] = "F M-14,-21 H14 V-11 H-14Z|F M-11,-7 H11 L0,23Z|k3 M-8,-1 L8,4 M-5,7 L5,11",
        ["range"] = "S5 M-18,12 A24,24 0 0,1 18,12 M-9,14 A13,13 0 0,1 9,14|F M-4,18 a4,4 0 1,0 8,0 a4,4 0 1,0 -8,0Z",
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

using System.Text;

namespace Quellmarch.Engine.Text;

/// <summary>Where a line may be broken without a space.</summary>
internal static class LineBreaks
{
    private const string NeverFirst = "、。，．！？：；）」』】》〉…ー々ぁぃぅぇぉっゃゅょァィゥェォッャュョ,.!?:;)";
    private const string NeverLast = "（「『【《〈(";

    /// <summary>After a hyphen, and between the characters of scripts that are written without spaces.</summary>
    public static bool IsAllowed(Rune before, Rune after)
    {
        if (before.Value == '-') return Rune.IsLetter(after);
        if (!IsIdeographic(before) && !IsIdeographic(after)) return false;
        return !Has(NeverFirst, after) && !Has(NeverLast, before) && before.Value != 0;
    }

    private static bool IsIdeographic(Rune character) =>
        character.Value is >= 0x2E80 and <= 0x9FFF or >= 0xF900 and <= 0xFAFF or >= 0xFF00 and <= 0xFFEF or >= 0x20000 and <= 0x3FFFF;

    private static bool Has(string characters, Rune character) => character.IsBmp && characters.Contains((char)character.Value);
}

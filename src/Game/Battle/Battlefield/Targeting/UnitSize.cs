namespace Quellmarch.Battlefield;

/// <summary>The size class of a body. The balance tables use these numbers; to compare sizes, use the ordered value.</summary>
public enum UnitSize
{
    Small = 0,
    Medium = 1,
    Big = 2,
    Huge = 3,
    Tiny = 4,
    Undefined = 64,
}

public static class UnitSizeUtils
{
    private static readonly float[] unitSizeRelocateMultipliers = [1, 1, 0.9f, 0.7f, 0.5f];

    /// <summary>Tiny 0, Small 1, Medium 2, Big 3, Huge 4.</summary>
    public static int GetOrderedValue(UnitSize size) => size == UnitSize.Tiny ? 0 : (int)size + 1;

    public static int Compare(UnitSize a, UnitSize b) => GetOrderedValue(a) - GetOrderedValue(b);

    extension(Utils)
    {
        /// <summary>How far a push moves a body of this size.</summary>
        public static float GetUnitSizeRelocateMultiplier(UnitSize unitSize)
        {
            var order = UnitSizeUtils.GetOrderedValue(unitSize);
            return order >= 0 && order < unitSizeRelocateMultipliers.Length ? unitSizeRelocateMultipliers[order] : 1;
        }
    }
}

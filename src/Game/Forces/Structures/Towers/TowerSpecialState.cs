namespace Quellmarch.Structures;

/// <summary>One of a tower's specials.</summary>
public sealed class TowerSpecialState(int special)
{
    /// <summary>Its number, from 0.</summary>
    public readonly int special = special;
    public readonly Accumulator cooldown = new() { total = 5 };

    /// <summary>One price for each level. The last one is also used for all higher levels.</summary>
    public int[] prices = [];
    public bool locked;

    /// <summary>0 until it is bought.</summary>
    public int currentLevel;
    public int maxLevels = 1;

    public bool IsReady => currentLevel > 0 && cooldown.IsFull();

    /// <summary>The price of the next level.</summary>
    public int GetPrice() => prices.Length == 0 ? 0 : prices[Math.Min(currentLevel, prices.Length - 1)];
}

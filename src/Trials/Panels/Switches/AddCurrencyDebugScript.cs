namespace Quellmarch.Developer;

/// <summary>For buttons outside battles. The game has no cheats, so they give nothing. Use the general panel instead.</summary>
public sealed class AddCurrencyDebugScript : Component
{
    public int amount = 100;

    public void AddTechpoints() { }

    public void AddCredits() { }

    public void AddXP() { }
}

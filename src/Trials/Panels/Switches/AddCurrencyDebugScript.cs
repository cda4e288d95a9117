using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>For buttons of the meta game. No game has cheats, so they give nothing: the general panel does.</summary>
public sealed class AddCurrencyDebugScript : Component
{
    public int amount = 100;

    public void AddTechpoints() { }

    public void AddCredits() { }

    public void AddXP() { }
}

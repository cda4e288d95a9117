using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>1 raises the counter of harvesters by one.</summary>
internal sealed class TestGaarCounterHudController : Component
{
    public Stage15HarvestersHudImpl testHud = null!;
    public int current, total = 5;

    public void Count() => testHud.UpdateCount(current++, total);

    protected override void OnFrame()
    {
        if (Input.Released(Key.Alpha1)) Count();
    }
}

using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>Fills the pools like a battle does before it begins. The panel (F3) shows the numbers.</summary>
internal sealed class PoolPreconfigurationTests : BaseTestSceneScript
{
    public PoolSceneConfiguration prepoolData = null!;

    protected override void OnStart()
    {
        base.OnStart();
        Keys.Released(Key.Space, "all pools are forgotten and filled anew", () =>
        {
            PoolManager.Clear();
            prepoolData.ConfigurePool();
        });
    }

    protected override void AddTo(DebugPanelScript panel) =>
        panel.AddPanelLabel("Pools: {0}", static label => label.Write(PoolManager.GetAllPools().Count));
}

namespace Quellmarch.Enemies;

/// <summary>The shell of an egg. The ground underneath opens slightly later.</summary>
public sealed class LarvaDeadEggDecalControllerScript : Component, Poolable
{
    private const float Delay = 1;

    public SceneObject nav = null!;

    private readonly Action open;

    public LarvaDeadEggDecalControllerScript() => open = () => nav.SetActive(true);

    public void OnPooled() => nav.SetActive(false);

    protected override void OnEnable() => Work.Call(this, Delay, open);
}

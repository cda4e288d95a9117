using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;

namespace Quellmarch.Developer;

/// <summary>Stuns the spaceship for a long time. A button on the panel makes Sparas swap his pet.</summary>
internal sealed class PeripheralStunTestSceneScript : BaseTestSceneScript
{
    [NameOf("object")] private const string Spaceship = "HeroSpaceship";
    [NameOf("object")] private const string Sparas = "HeroSparas";

    public float stunTime = 10;

    public static void SparasBugTest() => SceneObject.Find(Sparas)!.Get<HeroSparasSwapMinionPowerBehaviour>()!.InvokeSpecial(default);

    protected override void AddTo(DebugPanelScript panel) => panel.AddButton("Swap Sparas' pet", static _ => SparasBugTest());

    protected override void OnStart()
    {
        base.OnStart();
        Keys.Released(Key.Alpha1, "the spaceship is stunned", Stun);
    }

    private void Stun()
    {
        if (SceneObject.Find(Spaceship) is { } ship)
            ModifierUtils.AddModifier<BaseStunModifier>(ship, "Stun", stun => stun.Configure(null, stunTime));
    }
}

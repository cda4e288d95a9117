using Quellmarch.Army;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Brawlers that can't be hurt, and a new enemy for them every two seconds. It never ends.</summary>
internal sealed class MechaBugFinder : Component
{
    private const float Pause = 2;
    private const int Around = 20;

    public Template enemyTemplate = null!;

    protected override void OnStart()
    {
        var brawlers = new List<MechaBrawlerRangeAttack>();
        SceneObject.FindAll(brawlers);
        foreach (var brawler in brawlers) brawler.Object.GetHealthComponent()!.Invulnerable = true;
        Work.Call(this, Pause, Bring);
    }

    private void Bring()
    {
        var offset = new Vector2(Rng.Range(-Around, Around), Rng.Range(-Around, Around));
        TrialField.Bring(enemyTemplate, Transform.Position.ToVector2() + offset);
        Work.Call(this, Pause, Bring);
    }
}

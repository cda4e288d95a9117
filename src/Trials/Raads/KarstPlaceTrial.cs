using Quellmarch.Battlefield;
using Quellmarch.Bosses;

namespace Quellmarch.Developer;

/// <summary>Triggers everything in Karst's surroundings, and provides a Rarozira for it.</summary>
internal sealed class KarstPlaceTrial : Component, RaadBossStage
{
    private const float Wound = 3000;

    public RaadBossWallScript wall = null!;
    public TargetableBehaviour rarozira = null!;
    public SceneObject hero = null!;
    public SceneObject boss = null!;
    public RaadBossPositionDialogsScript dialogs = null!;

    private int line;

    public TargetableBehaviour Rarozira => rarozira;

    protected override void OnStart()
    {
        dialogs.ConfigurePositions(hero, rarozira.Object, boss);
        TrialColumn.Add(this, new Vector2(-64, 0),
            ("Break wall", wall.DestroyWall),
            ("Wall falls", wall.FinishExplosions),
            ("Hurt her", () => rarozira.health!.currentHealth -= Wound),
            ("To the kit", FetchKit),
            ("Boss talks", () => dialogs.ShowBossDialog(line++ % 2)),
            ("She answers", () => dialogs.ShowSpecialUnitDialog(0)),
            ("Hero answers", () => dialogs.ShowHeroDialog(0)));
    }

    private void FetchKit()
    {
        var kit = SceneObject.FindFirst<RaadBossHealthPickup>();
        if (kit != null) rarozira.Transform.Place(kit.Transform.Position + new Vector3(-90, 0, 0));
    }
}

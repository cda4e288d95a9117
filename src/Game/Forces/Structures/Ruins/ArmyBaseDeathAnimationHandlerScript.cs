using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Structures;

/// <summary>
/// The destruction of a refinery. It explodes together with its operator; a second later its ruin appears and then fades. After that
/// second the refinery is back in its pool, so everything else is controlled by the ruin and the operator.
/// </summary>
public sealed class ArmyBaseDeathAnimationHandlerScript : DeathActionScript
{
    private const float RuinsTime = 1, RuinsStay = 1, FadeTime = 0.5f; // seconds
    private const float OperatorStay = 59 / 30f, DeployStructureTime = 29 / 30f;

    /// <summary>Only a visual effect.</summary>
    public Template? structureExplosionTemplate;

    [Carries(typeof(StructureExplosionScript))] public Template? armyStructureExplosionTemplate;
    public Vector3 explosionOffset;

    public Template? structureRuinsTemplate;

    // One for each level of the refinery. The last one is also used for all higher levels.
    [NameOf("clip")] public List<string> structureDeathNames = [];
    [NameOf("sprite")] public List<string> structureRuinsNames = [];

    public Template? operatorDeathTemplate;
    public Vector2 operatorDeathOffset = new(36, -27);

    private CheckpointStructureScript structure = null!;
    private UpgradeableRefineryScript levels = null!;

    public ArmyDeployStructureScript? GetArmyDeployStructure() => structure.FindStructure<ArmyDeployStructureScript>();

    protected override void OnCreate()
    {
        base.OnCreate();
        structure = Get<CheckpointStructureScript>()!;
        levels = Get<UpgradeableRefineryScript>()!;
    }

    protected override void HandleDeathEvent(HealthBehaviour dead)
    {
        if (!CanHandleDeath()) return;
        PerformDeath();
        if (GetArmyDeployStructure() is { Exists: true } deployStructure)
        {
            deployStructure.SetDeployerEnabled(false);
            Work.Call(Object, DeployStructureTime, deployStructure.Explode);
        }
        levels.ShownGraphic.Get<SpriteAnimator>()!.PlayFromFrame(SpriteCache.Instance.GetAnimation(OfLevel(structureDeathNames)), 0);
        Work.Call(Object, RuinsTime, LeaveRuins);
        ShowOperator();
        Show(structureExplosionTemplate, Transform.Position);
        var size = targetable == null ? UnitSize.Big : targetable.unitSize;
        StructureExplosionScript.Spawn(armyStructureExplosionTemplate, Transform.Position + explosionOffset, size);
    }

    private static SceneObject? Show(Template? template, Vector3 place)
    {
        var o = template == null ? null : PoolManager.Spawn(template);
        if (o != null) o.Transform.Place(place with { Z = 0 });
        return o;
    }

    private static void FadeOut(SceneObject o, float delay) =>
        Tween.Alpha(o, 0, FadeTime).From(1).Delay(delay).OnComplete(PoolManager.ReturnToPoolOrDestroy, o);

    private string OfLevel(List<string> names) => names[Math.Min(levels.GetLevel(), names.Count - 1)];

    private void ShowOperator()
    {
        var shift = structure.GetVozovaduSource() is { Exists: true } point ? point.CheckpointSize switch
        {
            CheckpointSize.Large => new Vector2(10, -1),
            CheckpointSize.Normal => new Vector2(8, 2),
            _ => default,
        } : default;
        var place = (Transform.Position - structure.constructionOffset).ToVector2().RoundCoordinates() + operatorDeathOffset + shift;
        var figure = Show(operatorDeathTemplate, new Vector3(place, 0));
        if (figure == null) return;
        figure.Get<Sprite>()!.Alpha = 1;
        FadeOut(figure, OperatorStay);
    }

    private void LeaveRuins()
    {
        var ruins = Show(structureRuinsTemplate, Transform.Position);
        if (ruins != null)
        {
            ruins.Get<Sprite>()!.SetSprite(SpriteCache.Instance.GetSprite(OfLevel(structureRuinsNames)));
            FadeOut(ruins, RuinsStay);
        }
        OnDeathAnimationFinished();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }
}

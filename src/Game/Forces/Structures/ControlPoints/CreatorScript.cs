using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>
/// Teleports in the pictures of an army structure and of the deploy structure next to it. A second later, the real ones replace them.
/// </summary>
public sealed class CreatorScript : Component
{
    // In seconds.
    private const float BeamDelay = 0.25f, DeployStructureBeamDelay = 0.6f, BuildTime = 1, LastMoment = 0.03f;

    public Sprite structureAnimationObject = null!;
    public Sprite? deployStructureAnimationObject;

    /// <summary>Sorted from small to large.</summary>
    [NameOf("sprite")] public List<string> structureNames = [];
    [NameOf("sound")] public string soundBuildStructureName = "ArmyCheckpointCapturedSound";

    private readonly AudioHandlerSoundGroup soundBuildStructure = new();

    public void StartCreation(Template structureTemplate, CheckpointScript point)
    {
        var structure = structureTemplate.Get<CheckpointStructureScript>()!;
        var place = point.Transform.Position with { Z = 0 } + structure.constructionOffset;
        Transform.Place(place);
        soundBuildStructure.Play(Transform);
        structureAnimationObject.SetSprite(SpriteCache.Instance.GetSprite(structureNames[Math.Min((int)point.CheckpointSize, structureNames.Count - 1)]));
        BeamIn(structureAnimationObject.Object, BeamDelay);
        if (deployStructureAnimationObject != null) ShowDeployStructure(deployStructureAnimationObject.Object, structure, point);
        Work.Call(Object, BuildTime, () =>
        {
            structure.BuildStructure(structureTemplate, point, instantaneous: false);
            Work.Call(Object, LastMoment, PoolManager.ReturnToPoolOrDestroy, Object);
        });
    }

    protected override void OnCreate() => soundBuildStructure.SetSoundName(soundBuildStructureName);

    private void ShowDeployStructure(SceneObject picture, CheckpointStructureScript structure, CheckpointScript point)
    {
        picture.SetActive(false);
        var deploying = structure.structureDefinitions.Find(static definition => definition.structureTemplate.Get<UnitDeployerScript>() != null);
        if (deploying == null) return;
        var place = point.GetArmyDeployStructurePosition() ?? Transform.Position.ToVector2() + deploying.offset;
        picture.Transform.Place(new Vector3(place, 0));
        BeamIn(picture, DeployStructureBeamDelay);
    }

    private static void BeamIn(SceneObject picture, float delay)
    {
        picture.SetActive(false);
        if (UniqueGameObjects.GetWorld() is var world && (world == null || world.EffectsController == null)) return;
        var teleport = world.EffectsController.CreateTeleportBig();
        teleport.EventTeleportEffectSwitch.Add(TeleportEffectScript.ShowTarget);
        teleport.TeleportIn(picture, delay, withEffect: true);
    }
}

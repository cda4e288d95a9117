using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>Beams in the picture of an army structure; a second later the structure itself takes its place.</summary>
public class CreatorScript : Component
{
    private const float BeamDelay = 0.25f, BuildTime = 1, LastMoment = 0.03f; // seconds

    public Sprite structureAnimationObject = null!;

    /// <summary>From small to large.</summary>
    [NameOf("sprite")] public List<string> structureNames = [];
    [NameOf("sound")] public string soundBuildStructureName = "ArmyCheckpointCapturedSound";

    private readonly AudioHandlerSoundGroup soundBuildStructure = new();

    public void StartCreation(Template structureTemplate, CheckpointScript point)
    {
        var structure = structureTemplate.Get<CheckpointStructureScript>()!;
        Transform.Place(point.Transform.Position with { Z = 0 } + structure.constructionOffset);
        soundBuildStructure.Play(Transform);
        structureAnimationObject.SetSprite(SpriteCache.Instance.GetSprite(structureNames[Math.Min((int)point.CheckpointSize, structureNames.Count - 1)]));
        structureAnimationObject.Object.SetActive(false);
        if (UniqueGameObjects.GetWorld() is var world && world != null && world.EffectsController is var effects && effects != null)
        {
            var teleport = effects.CreateTeleportBig();
            teleport.EventTeleportEffectSwitch.Add(Show);
            teleport.TeleportIn(structureAnimationObject.Object, BeamDelay, withEffect: true);
        }
        Work.Call(Object, BuildTime, () =>
        {
            structure.BuildStructure(structureTemplate, point, instantaneous: false);
            Work.Call(Object, LastMoment, PoolManager.ReturnToPoolOrDestroy, Object);
        });
    }

    protected override void OnCreate() => soundBuildStructure.SetSoundName(soundBuildStructureName);

    private static void Show(TeleportEffectScript teleport)
    {
        if (teleport.GetEffectTarget() is var picture && picture != null) picture.SetActive(true);
    }
}

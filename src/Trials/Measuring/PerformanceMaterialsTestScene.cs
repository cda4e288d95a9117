using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Changes the material of sprites: gray for disabled objects, and bright for units that are being beamed in.</summary>
internal sealed class PerformanceMaterialsTestScene : BaseTestSceneScript
{
    private const float BetweenUnits = 0.1f;

    private static readonly Vector2 squadPlace = new(460, 240);

    public Sprite testSprite = null!;

    private SquadBehaviour? squadBehaviour;

    protected override void OnStart()
    {
        base.OnStart();
        squadBehaviour = GenericLogic.SpawnSquad(squadPlace, SquadType.ARMY_RANGER, doTeleportAnim: false);
        Keys.Pressed(Key.Alpha1, "the sprite turns grey", () => SpriteUtilsScript.SetSpriteEnabled(testSprite, enabled: false));
        Keys.Pressed(Key.Alpha2, "it has its colours again", () => SpriteUtilsScript.SetSpriteEnabled(testSprite, enabled: true));
        Keys.Pressed(Key.Alpha4, "the squad is beamed in", () => squadBehaviour!.TeleportSquadIn(0, BetweenUnits, withEffect: true));
    }
}

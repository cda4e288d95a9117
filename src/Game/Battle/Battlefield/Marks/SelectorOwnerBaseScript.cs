using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Squads;

namespace Quellmarch.Battlefield;

/// <summary>
/// Shows a ring below its unit while it is selected. Only used in battles with a <see cref="World.selectorTemplate"/>; elsewhere the
/// player's controls draw the rings.
/// </summary>
public class SelectorOwnerBaseScript : Component
{
    private static readonly Color hostile = new(1, 0.2f, 0, 0.78f);
    private static readonly Color own = new(0.4f, 1, 1, 1);

    public Template? selectedSelectorTemplate;

    [NameOf("sprite")] public string selectorBigSpriteName = "unit_selected_0001";
    [NameOf("sprite")] public string selectorNormalSpriteName = "unit_selected_0002";

    protected GameBackgroundTouchBehaviour? gameBackgroundTouch;

    private readonly BoolMonitor selectedMonitor = new(false);
    private TargetableBehaviour targetable = null!;
    private SceneObject? selector;

    /// <summary>Squads and structures only get a ring if their template has this component.</summary>
    public static void AddTo(TargetableBehaviour unit, Template ring)
    {
        var owner = unit.Get<SelectorOwnerBaseScript>();
        if (owner == null)
        {
            if (unit.targetType != TargetType.Unit || unit.Get<SquadBehaviour>() != null) return;
            var isSquadMember = unit.playerName == Players.PLAYER_0 && unit.Get<SquadMemberBehaviour>() != null;
            owner = isSquadMember ? unit.Object.Add<SelectorOwnerSquadScript>() : unit.Object.Add<SelectorOwnerBaseScript>();
        }
        owner.selectedSelectorTemplate = ring;
    }

    protected virtual bool UpdateCondition() => true;

    protected virtual bool UnitIsSelected() => gameBackgroundTouch != null && gameBackgroundTouch.IsSelectedObject(Object);

    protected virtual void SelectSelector()
    {
        selector = selectedSelectorTemplate == null ? null : PoolManager.Spawn(selectedSelectorTemplate);
        if (selector == null) return;
        var sprite = selector.Get<Sprite>()!;
        var isNormal = targetable.unitSize is UnitSize.Small or UnitSize.Medium;
        sprite.SetSprite(SpriteCache.Instance.GetSprite(isNormal ? selectorNormalSpriteName : selectorBigSpriteName));
        sprite.Color = targetable.playerName == Players.PLAYER_1 ? hostile : own;
    }

    protected override void OnCreate()
    {
        gameBackgroundTouch = UniqueGameObjects.GetGameBackgroundTouch();
        targetable = Get<TargetableBehaviour>()!;
    }

    protected override void OnLateFrame()
    {
        selectedMonitor.Update(UpdateCondition() && UnitIsSelected());
        if (selectedMonitor.WasChanged())
        {
            ReturnSelector();
            if (selectedMonitor.GetCurrentValue()) SelectSelector();
        }
        if (selector != null) selector.Transform.SetPosition2(Transform.Shown.ToVector2());
    }

    protected override void OnDisable()
    {
        selectedMonitor.SetCurrentValue(false);
        ReturnSelector();
    }

    private void ReturnSelector()
    {
        if (selector != null) PoolManager.ReturnToPoolOrDestroy(selector);
        selector = null;
    }
}

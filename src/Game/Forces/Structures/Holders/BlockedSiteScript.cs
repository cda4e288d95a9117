using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>While a crawler blocks a site, it is gray, and a click on it only tells the player why nothing can be built there.</summary>
[Requires(typeof(TowerHolderScript))]
[Requires(typeof(SelectObjectBehaviour))]
public sealed class BlockedSiteScript : Component
{
    [NameOf("text")] private const string Reason = "REFUSED_CRAWLER";

    public Sprite model = null!;

    private TowerHolderScript holder = null!;
    private SelectObjectBehaviour selecting = null!;

    protected override void OnCreate()
    {
        holder = Get<TowerHolderScript>()!;
        selecting = Get<SelectObjectBehaviour>()!;
        selecting.EventSelected.Add(Refuse);
    }

    protected override void OnFrame() => SpriteUtilsScript.SetSpriteEnabled(model, !holder.IsBlocked);

    /// <summary>If the site stayed selected, the next click would only unselect it, without a word.</summary>
    protected override void OnLateFrame()
    {
        if (holder.IsBlocked) selecting.Unselect();
    }

    private void Refuse(SelectObjectBehaviour site)
    {
        if (holder.IsBlocked && holder.player != null) holder.player.ShowErrorFeedback(Transform.Position.ToVector2(), Reason);
    }
}

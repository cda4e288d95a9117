using Quellmarch.Meta;

namespace Quellmarch.App;

/// <summary>Leads to the page where players can rate this edition. Only adults see it.</summary>
public sealed class RatingPageBehaviour : EditionPageButton
{
    protected override string Address => GameManager.GetInstance().AgePolicyService.GetPlayerIsAdult() ? Edition.ratingPage : "";
    protected override string ScreenName => "RateUsScreen";
}

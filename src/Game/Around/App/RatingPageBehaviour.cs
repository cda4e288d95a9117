namespace Quellmarch.App;

/// <summary>Leads to the page where players can rate this edition.</summary>
public sealed class RatingPageBehaviour : EditionPageButton
{
    protected override string Address => Edition.ratingPage;
    protected override string ScreenName => "RateUsScreen";
}

using Quellmarch.Engine.Content;
using Quellmarch.Menus;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds powers for sale that the store can't show, because they have no pictures, texts or place.</summary>
internal sealed class StoreCheck(string content, Func<string, bool> hasText) : IComponentCheck, IFileCheck
{
    private const string OffersFile = "settings/GameConfiguration.json", LooksFile = "data/StorePowerConfigurations.json";

    private readonly List<ContentProblem> problems = [];

    private List<ContentNode> Offers => Read(OffersFile)?["powerOffers"]?.Items ?? [];

    public static void AddTo(ContentRules rules, CheckedContent content)
    {
        var count = new StoreCheck(content.Folder, content.Texts.Has).Offers.Count;
        rules.Add<Store>((store, review) =>
        {
            if (store.powerUpsSlots < count) review.Report($"{count} powers are for sale, but there are only {store.powerUpsSlots} places", nameof(store.powerUpsSlots));
        });
    }

    public static IEnumerable<ContentProblem> Run(CheckedContent content) => new StoreCheck(content.Folder, content.Texts.Has).Run();

    public List<ContentProblem> Run()
    {
        var looks = Read(LooksFile)?["powerIcons"]?.Items ?? [];
        foreach (var offer in Offers)
        {
            var power = offer.TextOf("identifier") ?? "";
            var look = looks.Find(one => one.TextOf("key") == power);
            foreach (var picture in (ReadOnlySpan<string>)["icon", "polaroid", "storeBigIcon"])
                if (string.IsNullOrEmpty(look?.TextOf(picture))) Report(look ?? offer, power, picture, $"the store has no such picture of it, see {LooksFile}");
            foreach (var prefix in (ReadOnlySpan<string>)[PowerCardViewImpl.TitlePrefix, PowerCardDetailsView.powerDescriptionLocalizationPreffix])
                if (!hasText(prefix + power.ToUpperInvariant())) Report(offer, power, "identifier", $"there is no text {prefix}{power.ToUpperInvariant()}");
        }
        return problems;
    }

    private ContentNode? Read(string file) => FileCheck.Read(content, file);

    private void Report(ContentNode at, string place, string field, string message) => problems.Add(at.Problem(place, field, message));
}

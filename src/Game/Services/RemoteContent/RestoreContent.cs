namespace Quellmarch.Services;

/// <summary>What the server gives back for a link, by the names of its answer.</summary>
public sealed class RestoreContent
{
    public List<string> heroes = [];

    /// <summary>All stages of the campaign up to this number are won.</summary>
    public int lastCampaignStage;
    public int extraCredits;
    public int extraTechpoints;

    /// <summary>The player begins anew, with what comes with it.</summary>
    public bool deleteSavegame;

    /// <summary>With which it was asked for.</summary>
    public string Token { get; set; } = "";
}

namespace Quellmarch.Services;

/// <summary>The content that the server restores for a link, with the field names of its answer.</summary>
public sealed class RestoreContent
{
    public List<string> heroes = [];

    /// <summary>All campaign stages up to this number count as won.</summary>
    public int lastCampaignStage;
    public int extraCredits;
    public int extraTechpoints;

    /// <summary>The player starts over, with only the content of this answer.</summary>
    public bool deleteSavegame;

    /// <summary>The token of the request.</summary>
    public string Token { get; set; } = "";
}

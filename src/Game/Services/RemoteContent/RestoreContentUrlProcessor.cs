using System.Text.RegularExpressions;

namespace Quellmarch.Services;

/// <summary>The action that a link requests.</summary>
public sealed class RestoreContentAction
{
    public ActionType actionType;
    public string token = "";

    public enum ActionType
    {
        RestoreContent,
    }
}

public interface RestoreContentUrlProcessor
{
    /// <summary>Throws if the link doesn't contain a known request. No message repeats the link, because it can contain a token.</summary>
    RestoreContentAction ProcessRequestUrl(string requestUrl);
}

/// <summary>Reads links such as quellmarch://restore?token=abc.</summary>
public sealed class RestoreContentUrlProcessorImpl(string urlSchema) : RestoreContentUrlProcessor
{
    private const string Restore = "restore";

    private readonly Regex form = new($@"{Regex.Escape(urlSchema)}:\/\/(.*)\?token=(.+)", RegexOptions.CultureInvariant);

    public RestoreContentAction ProcessRequestUrl(string requestUrl)
    {
        var match = form.Match(requestUrl);
        if (!match.Success) throw new ArgumentException("Failed to process request url: it has another form");
        var action = match.Groups[1].Value;
        if (action.Length == 0) throw new ArgumentException("Couldn't get restore content Action");
        if (action.ToLowerInvariant() != Restore) throw new NotImplementedException("Restore content action not implemented");
        return new RestoreContentAction { actionType = RestoreContentAction.ActionType.RestoreContent, token = match.Groups[2].Value };
    }
}

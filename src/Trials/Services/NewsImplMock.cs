using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Fixed answers for tests: news that never gets old, and a page that either succeeds or fails.</summary>
public sealed class NewsImplMock(bool succeeds = false) : INews
{
    private const string HtmlString = "<p>Mock News</p>";

    public IFuture<NewsMetaData> GetNewsMetaData() =>
        new Future<NewsMetaData> { state = FutureState.Success, result = new NewsMetaData(false, int.MaxValue, null) };

    public IFuture<NewsData> GetNews() =>
        new Future<NewsData> { state = succeeds ? FutureState.Success : FutureState.Failure, result = new NewsData(succeeds ? HtmlString : "No News") };
}

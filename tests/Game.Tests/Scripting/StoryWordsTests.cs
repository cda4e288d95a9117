using Quellmarch.Developer;
using Quellmarch.Engine.Content;

namespace Quellmarch.Game.Tests.Scripting;

public sealed class StoryWordsTests
{
    [Fact]
    public void The_list_of_all_words_is_up_to_date()
    {
        var page = File.ReadAllText(Path.Combine(GameFolders.Content, "..", "docs", "stories.md"));
        Assert.True(StoryWords.Renew(page) == page, "After a changed word, renew the list: ./play --words docs/stories.md");
    }
}

using Quellmarch.Engine.Content;

namespace Quellmarch.Workshop.Checking;

/// <summary>Checks files of the content. Every class that implements this takes part: no list names them.</summary>
internal interface IFileCheck
{
    static abstract IEnumerable<ContentProblem> Run(CheckedContent content);
}

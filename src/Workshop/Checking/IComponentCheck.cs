using Quellmarch.Engine.Content;

namespace Quellmarch.Workshop.Checking;

/// <summary>Checks components of the content. Every class that implements this takes part: no list names them.</summary>
internal interface IComponentCheck
{
    static abstract void AddTo(ContentRules rules, CheckedContent content);
}

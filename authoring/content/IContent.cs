namespace Authoring;

/// <summary>A class that declares pieces of content. The build finds it on its own.</summary>
public interface IContent
{
    void Declare(ContentList list);
}

namespace Authoring;

/// <summary>A class that declares pieces of content. The build finds it on its own.</summary>
public interface IContent
{
    void Declare(ContentList list);
}

/// <summary>
/// Further folders of authoring/ whose code this content is made with. Its own folder counts anyway, unless parts of it are
/// named here, and so does the shared style where the folder uses it:
/// when one of their tools changes, the content is made anew. "models/*" means the files of that folder alone, without the
/// folders below it.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class MadeWithAttribute(params string[] folders) : Attribute
{
    public string[] Folders { get; } = folders;
}

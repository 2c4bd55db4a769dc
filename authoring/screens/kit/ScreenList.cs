using System.Runtime.CompilerServices;

namespace Authoring.Screens;

public static class ScreenList
{
    /// <summary>
    /// A screen that comes with the program. Its tree is put together below the top object, and the component's public
    /// fields are set to the parts that it refers to; those that can't be null must be.
    /// </summary>
    public static void Screen<T>(
        this ContentList list, string path, Action<SceneObject, T> make, Place? place = null, [CallerFilePath] string file = "",
        [CallerLineNumber] int line = 0)
        where T : Component
        => list.BuiltIn(path, () =>
        {
            var top = Kit.New(ContentList.NameOf(path), place);
            make(top, top.Add<T>());
            return Template.From(top);
        }, file, line);
}

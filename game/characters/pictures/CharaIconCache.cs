using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Flat pictures of Mewkins for lists and talks. Each look is photographed once, and kept on the device.</summary>
public sealed class CharaIconCache : Component
{
    public const string DirectoryName = "runtime_charaicon";

    readonly Dictionary<string, Task<Sprite>> cache = [];
    CharaRuntimePhotographer? charaRuntimePhotographer;
    Task saving = Task.CompletedTask;

    public static string DirectoryPath => Path.Combine(AppFolders.Data, "cache", DirectoryName);

    protected override void OnCreate()
    {
        try
        {
            ForgetOldContent();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Faults.Warn($"the pictures of Mewkins may be old: {error.Message}");
        }
    }

    /// <summary>An update may have painted a coat or a garment anew.</summary>
    static void ForgetOldContent()
    {
        var mark = Path.Combine(DirectoryPath, "content");
        if (ServiceLocator<INetworkManager>.Instance?.ManifestHash is not { } content
            || File.Exists(mark) && File.ReadAllText(mark) == content)
            return;
        DeleteAll();
        AtomicFile.Write(mark, content);
    }

    /// <summary>Everybody else's picture is taken anew when it is next needed.</summary>
    public static void DeleteAll() => AtomicFile.DeleteFolder(DirectoryPath);

    /// <param name="data">Whose picture; residents bring their own.</param>
    /// <param name="onComplete">Called within this call when the picture is there; never when there is none to be had.</param>
    public void Get(IMewkinData? data, Action<Sprite> onComplete)
    {
        if (data is Npc npc)
            npc.LoadIconAsync().HandTo(sprite =>
            {
                if (sprite is not null)
                    onComplete(sprite);
            });
        else if (data is not null && MewkinLook.Of(data) is { } look)
            Get(look, onComplete);
    }

    /// <summary>Takes the picture before anybody asks for it.</summary>
    public void Prepare(IMewkinData mewkin) => Get(mewkin, static _ => { });

    public void Get(MewkinLook look, Action<Sprite> onComplete)
    {
        var key = look.Key;
        if (!cache.TryGetValue(key, out var picture) || picture.IsFaulted || picture.IsCanceled)
            cache[key] = picture = FindFile(key) is { } file ? Task.FromResult(file) : TakePicture(look, key);
        if (picture.IsCompletedSuccessfully)
            onComplete(picture.Result);
        else
            Deliver(picture, onComplete).Forget();
    }

    static async Task Deliver(Task<Sprite> picture, Action<Sprite> onComplete) => onComplete(await picture);

    static string GetPath(string key) => Path.Combine(DirectoryPath, key + ".png");

    /// <summary>A damaged file is as good as none.</summary>
    static Sprite? FindFile(string key)
    {
        try
        {
            return File.Exists(GetPath(key)) ? new Sprite(ImageFile.Load(GetPath(key)).Packed()) : null;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    async Task<Sprite> TakePicture(MewkinLook look, string key)
    {
        charaRuntimePhotographer ??= new SceneObject(nameof(CharaRuntimePhotographer), Transform).Add<CharaRuntimePhotographer>();
        var picture = await charaRuntimePhotographer.Take(look);
        saving = Task.WhenAll(saving, Task.Run(() => SaveFile(picture, key)));
        return new Sprite(picture.Packed());
    }

    /// <summary>Whatever can't be kept is taken anew another day.</summary>
    static void SaveFile(Texture picture, string key)
    {
        try
        {
            ImageFile.SavePng(picture, GetPath(key));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Faults.Warn($"the picture {key} can't be kept: {error.Message}");
        }
    }

    /// <summary>No picture is left half written when the program ends.</summary>
    protected override void OnDestroy() => saving.Wait();
}

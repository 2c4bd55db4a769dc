namespace Engine.Rendering;

/// <summary>
/// A picture with several samples a pixel takes nine times the memory of its means. While nobody draws into it, only the
/// means stay; whoever draws into it next begins by clearing it.
/// </summary>
sealed class SampleRooms(GraphicsDevice device, TextureStore textures, OldPictures old)
{
    /// <summary>In seconds.</summary>
    const double LongestRest = 2;

    readonly List<(RenderTexture Picture, double UsedAt)> used = [];

    /// <summary>Whether it had its room already.</summary>
    bool Renew(RenderTexture picture)
    {
        for (var i = 0; i < used.Count; i++)
            if (used[i].Picture == picture)
            {
                used[i] = (picture, Clock.UnscaledNow);
                return true;
            }
        used.Add((picture, Clock.UnscaledNow));
        return false;
    }

    /// <summary>Somebody is about to draw into it.</summary>
    public void Use(RenderTexture picture)
    {
        var whole = new Rect(0, 0, picture.Width, picture.Height);
        var part = picture.Seen?.Intersect(whole) ?? whole;
        if (part.Size != picture.Sampled.Size)
            Forget(picture);
        picture.Sampled = part;
        if (!Renew(picture))
            textures.SizeSamples(picture, (int)part.Width, (int)part.Height);
    }

    /// <summary>Its room is gone, or of another size.</summary>
    public void Forget(RenderTexture picture)
    {
        if (used.RemoveAll(entry => entry.Picture == picture) > 0)
            old.CountDeleted(8L * picture.Samples * (int)picture.Sampled.Width * (int)picture.Sampled.Height);
    }

    public void LetRest()
    {
        if (used.FindIndex(static entry => Clock.IsLongAgo(entry.UsedAt, LongestRest)) is not (>= 0 and var index))
            return;
        var picture = used[index].Picture;
        Forget(picture);
        if (picture.IsMeansStale)
            device.TakeMeans(picture);
        textures.SizeSamples(picture, 1, 1);
    }
}

namespace Engine.Rendering;

/// <summary>
/// A picture with several samples a pixel (multisampling) takes nine times the memory of its means (the resolved picture).
/// While nobody draws into it, only the means stay; whoever draws into it next begins by clearing it.
/// </summary>
sealed class SampleRooms(GraphicsDevice device, TextureStore textures)
{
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
    public void Forget(RenderTexture picture) => used.RemoveAll(entry => entry.Picture == picture);

    public void LetRest()
    {
        var index = 0;
        while (index < used.Count && !Clock.IsLongAgo(used[index].UsedAt, device.Way.ImagesRest))
            index++;
        if (index == used.Count)
            return;
        var picture = used[index].Picture;
        Forget(picture);
        if (picture.IsMeansStale)
            device.TakeMeans(picture);
        textures.SizeSamples(picture, 1, 1);
    }
}

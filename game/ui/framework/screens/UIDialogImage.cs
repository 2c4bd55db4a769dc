/*
 * Adds a picture to the dialog by extending OnOpen: the base fills in texts and buttons first,
 * then the sprite is loaded behind the shared loading display and laid out by Show. OnOpen is an
 * iterator here, so nothing in it runs, the base's set-up included, until its steps are
 * enumerated.
 */
using System.Collections;
using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>A dialog with a large picture, which is fetched when it opens.</summary>
public sealed class UIDialogImage : UIDialog
{
    public const string ImageDialogAssetPath = "Common/UI/DialogImage";

    public sealed class ImageParam : Param
    {
        public string ImageAssetPath { get; set; } = "";
        public Vector2 ImageOffset { get; set; }

        public static ImageParam Create(Type type, string imagePath)
            => new() { Type = type, ImageAssetPath = imagePath, Title = "", Body = "" };
    }

    public Image mainImage = null!;

    /// <summary>Keeps the picture's place among the texts.</summary>
    public LayoutElement? imageRoot;

    public override IEnumerator? OnOpen(Param? param)
    {
        if (base.OnOpen(param) is { } steps)
            yield return steps;
        // A plain Param, null or an empty path leaves nothing to show, so the dialog answers as
        // the back key would.
        if (param is not ImageParam { ImageAssetPath.Length: > 0 } picture)
        {
            OnEscape(null);
            yield break;
        }
        // Has to follow the base's OnOpen, which switches the label on even for an empty text.
        m_Body.Owner.SetActive(!string.IsNullOrEmpty(picture.Body));
        // The opening keeps touches off as long as it takes.
        var loading = AssetBundleResources.Load<Sprite>(picture.ImageAssetPath);
        CommonUI.I.Loading.AddShowCount();
        try
        {
            yield return loading.WaitForCompletion();
        }
        finally
        {
            CommonUI.I.Loading.SubShowCount();
        }
        // If loading fails, the dialog stays open with its texts and buttons.
        if (loading.Succeeded)
            Show(loading.Value, picture.ImageOffset);
    }

    void Show(Sprite sprite, Vector2 offset)
    {
        mainImage.Sprite = sprite;
        mainImage.Rect.SizeDelta = sprite.Size;
        mainImage.Rect.AnchoredPosition = offset;
        mainImage.Transform.SetAsFirstSibling();
        if (imageRoot is not null)
            imageRoot.Preferred = sprite.Size;
    }
}

using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Stands in the room that a short list leaves of a tall panel.</summary>
public sealed class ListRest : Component
{
    public ScrollView list = null!;
    public SceneObject picture = null!;

    protected override void OnLateUpdate()
    {
        var rest = list.IsInitialized && list.ItemCount > 0 ? list.Owner.RectTransform.Size.Y - list.Content!.Size.Y : 0f;
        var place = picture.RectTransform;
        picture.SetActive(rest >= place.Size.Y);
        if (picture.ActiveSelf)
            place.AnchoredPosition = place.AnchoredPosition with { Y = (rest - place.Size.Y) / 2 };
    }
}

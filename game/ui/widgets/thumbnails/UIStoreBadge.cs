using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Marks things that somebody at the store wishes for.</summary>
public sealed class UIStoreBadge : Component
{
    public SceneObject icon = null!;

    public void Setup(int itemId) => icon.SetActive(itemId >= 0
        && ServerDataManager.I.UserStore.GetByArea(PlayerArea.Id)?.Wishes
            .Any(wish => wish.Category == ItemCategory.Item && wish.Id == itemId) == true);
}

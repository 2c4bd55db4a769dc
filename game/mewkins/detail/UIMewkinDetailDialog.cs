using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The card of one of the player's Mewkins: who it is, what it likes, and what it says of itself.</summary>
public sealed class UIMewkinDetailDialog : AppStackableUIBase<UIMewkinDetailDialog.Param>
{
    public const string AssetPath = "UI/WorkerDetail/MewkinDetail/MewkinDetailProfileDialog";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public IMewkinData MewkinData = null!;
        public Action? OnNameChanged;
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UIMewkinDetailName detailMewkinName = null!;
    public Image rarity = null!;
    public Mewkin2DIcon mewkinIcon = null!;

    /// <summary>Around the picture, one for each rarity from the first on.</summary>
    public Image[] rarityFrames = [];
    public UIProfileListItem personality = null!;
    public UIProfileListItem favoriteItem = null!;
    public UIProfileListItem meetAt = null!;
    public Label flavorText = null!;

    public Button meetButton = null!;
    public SceneObject workingImage = null!;

    IMewkinData mewkinData = null!;

    public override UITransitionBase? GetTransition() => transition;

    static PlayerMewkin? Find(IMewkinData mewkin) => ServiceLocator<ICharaManager>.Instance?.GetPlayerMewkinById(mewkin.UniqueCharaId);

    public static void Open(UIStacker stacker, IMewkinData mewkin)
        => stacker.Push<UIMewkinDetailDialog>(AssetPath, new Param { MewkinData = mewkin, IsDialog = true });

    public override IEnumerator? OnOpen(Param? param)
    {
        mewkinData = param!.MewkinData;
        detailMewkinName.Follow(() => mewkinData);
        detailMewkinName.OnNameChanged += _ => param.OnNameChanged?.Invoke();
        window.Setup(null, () => OnEscape(null));
        SetMewkin();
        SetProfile(mewkinData as UserChara);
        SetWork(Find(mewkinData));
        return null;
    }

    void SetMewkin()
    {
        detailMewkinName.Setup(mewkinData);
        rarity.Sprite = CommonUI.I.GetCharaRaritySprite((CharaRarity)mewkinData.SortRarity);
        mewkinIcon.Setup(mewkinData);
        for (var i = 0; i < rarityFrames.Length; i++)
            rarityFrames[i].Owner.SetActive(i == mewkinData.SortRarity - 1);
    }

    void SetProfile(UserChara? own)
    {
        var profile = mewkinData.UniqueProfile;
        personality.Setup(Text(Multilingual.TextIdMewkinDetailUI.MewkinDetailProfilePersonaliry), profile?.GetPersonalityName());
        favoriteItem.Setup(Text(Multilingual.TextIdMewkinDetailUI.MewkinDetailProfileFavorite), profile?.GetFavoriteItemName());
        meetAt.Setup(Text(Multilingual.TextIdMewkinDetailUI.MewkinDetailProfileMeetAt), own is null ? null : $"{own.MeetAt:yyyy/M/d}");
        flavorText.Text = UIMewkinDetail.PhraseOf(mewkinData);
    }

    void SetWork(PlayerMewkin? mewkin)
    {
        workingImage.SetActive(mewkin is { IsWorking: true });
        meetButton.Interactable = mewkin is { IsInArea: true };
    }

    /// <summary>In the dressing room something may be tried on, about which the room asks first.</summary>
    public void OnClickMeet()
    {
        if (Stacker.OrNull()?.Get<UIMewkinDetail>() is not { } room)
            UIMewkinDetail.GoToSee(Find(mewkinData)).Forget();
        else
        {
            IsPlayCancelSE = false;
            OnEscape(room.OnClickMeet);
        }
    }
}

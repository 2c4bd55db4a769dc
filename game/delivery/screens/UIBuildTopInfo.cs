using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>The balloon that tells what something takes, and ticks off what is there.</summary>
public sealed class UIBuildTopInfo : Component
{
    public enum BalloonAnimType { Show = 0, Hide = 1 }

    public Transform cellRoot = null!;

    /// <summary>What is being built, and the disc that it stands on.</summary>
    public Image? balloonImage;
    public SceneObject? balloonImageRoot;
    public SimpleTweenSequencePlayer balloonTransition = null!;
    public Label costLabel = null!;
    public SceneObject coinRoot = null!;
    public UIItemAmount coinAmount = null!;
    public Image[] mainBGImages = [];
    public Color completeColor = Color.White;

    Func<int, int>? onGetReserveCount;
    LatestIcon? latest;
    FacilityPlan? pictured;

    public UIStoreInfoItemCell[] Cells { get; private set; } = [];

    protected override void OnCreate() => Cells = [.. cellRoot.Owner.FindAll<UIStoreInfoItemCell>(inactive: true)];

    /// <param name="onGetReserveCount">Tells how many of an item are there already.</param>
    public void Setup(Func<int, int> onGetReserveCount)
    {
        this.onGetReserveCount = onGetReserveCount;
        ChangeCostLabel(Text(TextIdWasteland.BuildingRepair_Cost));
    }

    public void ChangeCostLabel(string text) => costLabel.Text = text;

    public async Task Show(bool isShow, bool isImmediate, CancellationToken token = default)
    {
        Owner.SetActive(true);
        await balloonTransition.PlayAsync(
            new TweenAnimationPlayParameter { targetDataIndex = (int)(isShow ? BalloonAnimType.Show : BalloonAnimType.Hide) },
            skip: isImmediate, token);
    }

    public void ReloadInfoContents(IPlanningData plan, bool isDelivering)
    {
        if (balloonImage is not null && plan is FacilityPlan building && building != pictured)
            ShowPicture(balloonImage, pictured = building);
        var materials = plan.PlanningRequireItems;
        var isSatisfied = true;
        for (var i = 0; i < Cells.Length; i++)
        {
            Cells[i].Owner.SetActive(i < materials.Length);
            if (i < materials.Length)
                isSatisfied &= ShowMaterial(Cells[i], materials[i]);
        }
        var isCovered = ShowCost(plan);
        foreach (var ground in mainBGImages)
            ground.Color = isSatisfied && isCovered ? completeColor : Color.White;
    }

    bool ShowMaterial(UIStoreInfoItemCell cell, ItemAmount material)
    {
        var delivered = onGetReserveCount?.Invoke(material.ItemId) ?? 0;
        var isComplete = delivered >= material.Amount;
        cell.Setup(material.ItemId, material.Amount, delivered, isComplete);
        return isComplete || ServerDataManager.I.UserItem.Get(material.ItemId)?.Amount >= material.Amount;
    }

    bool ShowCost(IPlanningData plan)
    {
        var isToken = plan is FixedAreaFacility { TokenAmount: not 0 };
        var cost = plan is FixedAreaFacility { TokenAmount: not 0 } way ? way.TokenAmount : plan.GetRequireCoin();
        var owned = isToken
            ? ServerDataManager.I.UserToken.GetTokenCount((TokenType)((FixedAreaFacility)plan).TokenType, isPaid: false)
            : ServerDataManager.I.User?.Coin ?? 0;
        coinRoot.SetActive(cost > 0);
        if (cost > 0)
            coinAmount.UpdateData(cost, 0, 0f);
        return owned >= cost;
    }

    void ShowPicture(Image image, FacilityPlan plan)
    {
        balloonImageRoot?.SetActive(false);
        (latest ??= new LatestIcon()).Load(ServerDataManager.I.Facility.Get((TypeOfIFacility.Facility, plan.CreateFacilityId)), icon =>
        {
            image.ShowLoaded(icon);
            balloonImageRoot?.SetActive(icon is not null);
        });
    }
}

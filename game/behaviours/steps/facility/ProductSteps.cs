/*
 * Steps for a facility's production line: one puts a product on the line, the others act on a
 * product that has been shared under a blackboard key. Each step is a pair, a param class whose
 * fields are set in the editor and an Impl made by Derive that reads them through bindings. A
 * binding's string has to equal the name in the Slot attribute of the param, so the two are
 * renamed together. The steps for a shared product all go through ProductAction, which looks the
 * product up, tests it, may remove the key and only then acts.
 */
using Vorneth.VisualScripting;
using Product = Mewkin2.FacilityLoopCreateObject.Product;

namespace Mewkin2.VisualScripting.Facility;

[UniversalAction(PathPrefix.Facility + "製品ライン/製品を作る"), Desc("製品ラインに製品を作ります。")]
public sealed class FacilityLoopCreateAction : FacilityActionParam
{
    [Slot("PlayableId"), Desc("ラインの番号")] public int PlayableId;
    [Slot("ProductId"), Desc("製品の番号")] public int ProductId;
    [Slot("PosName"), Desc("開始ポイント名")] public string PosName = "";

    public override IUniversalAction Derive() => new FacilityLoopCreateActionImpl();
}

public sealed class FacilityLoopCreateActionImpl : FacilityAction<FacilityLoopCreateAction>
{
    ParameterBinding<int> m_PlayableId = "PlayableId";
    ParameterBinding<int> m_ProductId = "ProductId";
    ParameterBinding<string> m_PosName = "PosName";

    protected override void Act(FacilityPlayable playable)
    {
        // The number may belong to some other kind of playable object, or to none. The type test
        // then fails and nothing is created.
        if (playable.GetPlayableObject(m_PlayableId.Resolve(this)) is FacilityLoopCreateObject line)
            line.CreateFromAI(m_ProductId.Resolve(this), m_PosName.Resolve(this));
    }
}

/// <summary>
/// Something with the product that a point of the line has told of. Others of its kind are left alone, and their key stays.
/// </summary>
public abstract class ProductAction<T> : FacilityAction<T> where T : FacilityActionParam
{
    /// <summary>
    /// Read for the lookup and again for the removal, so both calls must give the same key within
    /// one run.
    /// </summary>
    protected abstract string Key { get; }
    protected abstract bool NeedRemove { get; }

    /// <summary>Whether it is meant.</summary>
    protected abstract bool Fits(Product product);

    protected abstract void Act(Product product);

    /// <summary>
    /// Sealed, so that each subclass keeps the same order of lookup, test, removal and act, and
    /// supplies only the parts that differ.
    /// </summary>
    protected sealed override void Act(FacilityPlayable playable)
    {
        // The tests run from left to right: Fits needs a product, and the product needs a public
        // blackboard. Failing any of them leaves before the removal below.
        if (playable.PublicBlackboard is not { } shared || shared.Get<Product>(Key) is not { } product || !Fits(product))
            return;
        // The key goes before the act, so anything that Act sets off finds it already gone. The
        // product itself is still held by the local variable.
        if (NeedRemove)
            shared.Remove(Key);
        Act(product);
    }
}

[UniversalAction(PathPrefix.Facility + "製品ライン/製品のTriggerを引く"), Desc("届いた製品のアニメーターのTriggerを引きます。")]
public sealed class FacilityLoopAnimationTriggerAction : FacilityActionParam
{
    [Slot("Slot"), Desc("製品の部品の番号")] public int Slot;
    [Slot("ProductId"), Desc("製品の番号")] public int ProductId;
    [Slot("TriggerKey"), Desc("Trigger名")] public string TriggerKey = "";
    [Slot("NeedRemove"), Desc("共有キーを消す")] public bool NeedRemove;
    [Slot("PublicBlackboardKey"), Desc("製品の共有キー")] public string PublicBlackboardKey = "";

    public override IUniversalAction Derive() => new FacilityLoopAnimationTriggerActionImpl();
}

public sealed class FacilityLoopAnimationTriggerActionImpl : ProductAction<FacilityLoopAnimationTriggerAction>
{
    ParameterBinding<int> m_Slot = "Slot";
    ParameterBinding<int> m_ProductId = "ProductId";
    ParameterBinding<string> m_TriggerKey = "TriggerKey";
    ParameterBinding<bool> m_NeedRemove = "NeedRemove";
    ParameterBinding<string> m_PublicBlackboardKey = "PublicBlackboardKey";

    /// <summary>
    /// A name that resolves to null becomes an empty string, so the blackboard is never asked with
    /// null.
    /// </summary>
    protected override string Key => m_PublicBlackboardKey.Resolve(this) ?? "";
    protected override bool NeedRemove => m_NeedRemove.Resolve(this);
    /// <summary>
    /// Only an exact match counts. A negative number has no special meaning here, unlike in
    /// FacilityLoopVisibleActionImpl.
    /// </summary>
    protected override bool Fits(Product product) => product.ProductId == m_ProductId.Resolve(this);
    protected override void Act(Product product) => product.AnimationTrigger(m_Slot.Resolve(this), m_TriggerKey.Resolve(this) ?? "");
}

[UniversalAction(PathPrefix.Facility + "製品ライン/製品の部品を表示"), Desc("届いた製品の部品を表示します。")]
public sealed class FacilityLoopVisibleAction : FacilityActionParam
{
    [Slot("BlackboardKey"), Desc("製品の共有キー")] public string BlackboardKey = "";
    [Slot("Slot"), Desc("製品の部品の番号")] public int Slot;
    /// <summary>
    /// Left at 0 it means product 0 and not every product.
    /// </summary>
    [Slot("ProductId"), Desc("製品の番号(マイナスで全て)")] public int ProductId;
    [Slot("NeedRemove"), Desc("共有キーを消す")] public bool NeedRemove;
    [Slot("EffectType"), Desc("表示の仕方")] public Product.VisibleEffectType EffectType;
    [Slot("EffectTime"), Desc("表示にかかる秒数")] public float EffectTime;
    [Slot("Delay"), Desc("遅らせる秒数")] public float Delay;

    public override IUniversalAction Derive() => new FacilityLoopVisibleActionImpl();
}

public sealed class FacilityLoopVisibleActionImpl : ProductAction<FacilityLoopVisibleAction>
{
    ParameterBinding<string> m_BlackboardKey = "BlackboardKey";
    ParameterBinding<int> m_Slot = "Slot";
    ParameterBinding<int> m_ProductId = "ProductId";
    ParameterBinding<bool> m_NeedRemove = "NeedRemove";
    ParameterBinding<Product.VisibleEffectType> m_EffectType = "EffectType";
    ParameterBinding<float> m_EffectTime = "EffectTime";
    ParameterBinding<float> m_Delay = "Delay";

    protected override string Key => m_BlackboardKey.Resolve(this) ?? "";
    protected override bool NeedRemove => m_NeedRemove.Resolve(this);
    /// <summary>
    /// The wanted number is resolved once and then tested twice. With -1 a product 7 fits, as any
    /// other would; with 3 it doesn't, and with 7 it does.
    /// </summary>
    protected override bool Fits(Product product) => m_ProductId.Resolve(this) is var wanted && (wanted < 0 || wanted == product.ProductId);
    /// <summary>
    /// The part number goes last here, while AnimationTrigger takes it first.
    /// </summary>
    protected override void Act(Product product)
        => product.Visible(m_EffectType.Resolve(this), m_EffectTime.Resolve(this), m_Delay.Resolve(this), m_Slot.Resolve(this));
}

[UniversalAction(PathPrefix.Facility + "製品ライン/製品を終える"), Desc("届いた製品を消します。")]
public sealed class FacilityLoopEndAction : FacilityActionParam
{
    [Slot("PublicBlackboardKey"), Desc("製品の共有キー")] public string PublicBlackboardKey = "";
    [Slot("TargetProductId"), Desc("製品の番号")] public int TargetProductId;
    [Slot("NeedRemove"), Desc("共有キーを消す")] public bool NeedRemove;

    public override IUniversalAction Derive() => new FacilityLoopEndActionImpl();
}

public sealed class FacilityLoopEndActionImpl : ProductAction<FacilityLoopEndAction>
{
    ParameterBinding<string> m_PublicBlackboardKey = "PublicBlackboardKey";
    ParameterBinding<int> m_TargetProductId = "TargetProductId";
    ParameterBinding<bool> m_NeedRemove = "NeedRemove";

    /// <summary>
    /// This param calls its fields PublicBlackboardKey and TargetProductId, where
    /// FacilityLoopVisibleAction has BlackboardKey and ProductId. The bindings follow the names of
    /// their own param.
    /// </summary>
    protected override string Key => m_PublicBlackboardKey.Resolve(this) ?? "";
    protected override bool NeedRemove => m_NeedRemove.Resolve(this);
    protected override bool Fits(Product product) => product.ProductId == m_TargetProductId.Resolve(this);
    protected override void Act(Product product) => product.End();
}

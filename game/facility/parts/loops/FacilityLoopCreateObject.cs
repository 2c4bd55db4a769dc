namespace Mewkin2;

/// <summary>
/// A line of products through a house: they appear, travel from point to point and vanish at the end. What happens to them
/// on the way is up to the <see cref="FacilityLoopActionBase">actions</see> on the points.
/// </summary>
public sealed partial class FacilityLoopCreateObject : PlayableObjectBase
{
    public enum CreateType
    {
        Random = 0,
        Order = 1,

        /// <summary>Only when a script wants one.</summary>
        FromAI = 2,
    }

    public enum EaseType
    {
        Linear = 0,

        /// <summary>They turn on their way as the points are turned.</summary>
        RotateLerp = 1,
    }

    const int None = -1;

    public FacilityControl facilityControl = null!;
    public CreateType createType;

    /// <summary>What there is to make; the place in the list is the product's number.</summary>
    public Product[] productObjects = [];

    /// <summary>Its children are the points, in order.</summary>
    public Transform? pathRoot;

    public float speed = 1f;

    /// <summary>Seconds between two products, and how wide chance spreads them.</summary>
    public float createMarginTime, createMarginTimeRange;

    public EaseType easeType;

    /// <summary>Products stay where the way ends.</summary>
    public bool notAutoPathEnd;

    /// <summary>The box around the way within which each product finds its own.</summary>
    public Vector3 createRange;

    readonly List<Product> createdList = new(32);
    readonly List<(double At, Action<Product> Act, Product Product)> errands = new(8);
    readonly Dictionary<Transform, FacilityLoopActionBase[]> pathActionDataDict = [];
    Transform[] paths = [];
    SceneObject? productRoot;
    float nextCreateMarginTime;
    double lastUpdateTime = double.NaN;
    int currentOrderIndex = None;
    bool isPause;

    public FacilityControl FacilityControl => facilityControl;

    protected override void OnCreate()
    {
        paths = [.. pathRoot?.Children ?? []];
        foreach (var point in paths)
        {
            var actions = point.Owner.Components.OfType<FacilityLoopActionBase>().ToArray();
            pathActionDataDict[point] = actions;
            foreach (var action in actions)
                action.OnInit(this);
        }
    }

    public override void OnInit(ObjectBase owner) => Pause();
    public void Pause() => isPause = true;
    public void Resume() => isPause = false;

    public override void OnRun()
    {
        nextCreateMarginTime = 0f;
        if (!productRoot.IsAlive())
        {
            productRoot = new SceneObject("ProductRoot");
            productRoot.Transform.SetParent(Transform);
            (productRoot.Transform.LocalPosition, productRoot.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
        }
        Resume();
        foreach (var point in paths)
            foreach (var action in pathActionDataDict[point])
                action.OnRun();
    }

    public override void OnStop()
    {
        Pause();
        foreach (var point in paths)
            foreach (var action in pathActionDataDict[point])
                action.OnStop();
        foreach (var product in createdList)
            product.End();
    }

    /// <summary>Once a frame, however often it is called.</summary>
    public override void OnExecute()
    {
        if (isPause || lastUpdateTime == Clock.Now)
            return;
        lastUpdateTime = Clock.Now;
        if (createType != CreateType.FromAI)
            CreateInTime();
        for (var i = 0; i < createdList.Count; i++)
            if (createdList[i].CurrentState == Product.State.Moving)
                createdList[i].UpdateMove();
    }

    /// <summary>Below 0 now; otherwise later, with 0 in the next frame at the earliest.</summary>
    /// <param name="act">Kept by whoever asks: products arrive all the time.</param>
    public void After(float delay, Product product, Action<Product> act)
    {
        if (delay < 0f)
            act(product);
        else
            errands.Add((Clock.Now + delay, act, product));
    }

    // Also while the line itself is paused, and after it has stopped.
    protected override void OnUpdate()
    {
        for (var i = errands.Count - 1; i >= 0; i--)
            if (errands[i] is var (at, act, product) && at < Clock.Now)
            {
                errands.RemoveAt(i);
                act(product);
            }
        foreach (var product in createdList)
            product.ShowAndGrow();
    }

    void CreateInTime()
    {
        nextCreateMarginTime -= Time.deltaTime;
        if (nextCreateMarginTime > 0f)
            return;
        CreateProduct(None, null);
        nextCreateMarginTime = createMarginTime + (GlobalRandom.Value - 0.5f) * createMarginTimeRange;
    }

    /// <param name="productId">Below 0 for whichever is next.</param>
    /// <param name="startPointName">The point where it appears; the first when there is none of that name.</param>
    public void CreateFromAI(int productId, string? startPointName) => CreateProduct(productId, startPointName);

    void CreateProduct(int targetId, string? startPointName)
    {
        if (targetId < 0)
            targetId = ChooseNext();
        if (targetId < 0 || targetId >= productObjects.Length || productRoot is null)
            return;
        foreach (var template in productObjects)
            if (template.CurrentMargin > 0)
                template.CurrentMargin--;
        CreateProductData(targetId, FindStart(startPointName));
    }

    int FindStart(string? name)
    {
        for (var i = 0; i < paths.Length; i++)
            if (paths[i].Owner.Name == name)
                return i;
        return 0;
    }

    int ChooseNext() => createType switch
    {
        CreateType.Order when productObjects.Length > 0 => currentOrderIndex = (currentOrderIndex + 1) % productObjects.Length,
        CreateType.Random => ChooseByWeight(),
        _ => None,
    };

    /// <summary>
    /// Those made lately wait for a while. When all of them wait, the one that has waited
    /// longest is next, or the line would stand still for good.
    /// </summary>
    int ChooseByWeight()
    {
        var sum = 0;
        foreach (var template in productObjects)
            if (template.CurrentMargin < 1)
                sum += template.Percent;
        var drawn = sum > 0 ? GlobalRandom.Range(0, sum) : 0;
        var (nearest, margin) = (None, int.MaxValue);
        for (var i = 0; i < productObjects.Length; i++)
        {
            var template = productObjects[i];
            if (template.CurrentMargin < 1 && (drawn -= template.Percent) < 0)
                return i;
            if (template.CurrentMargin < margin)
                (nearest, margin) = (i, template.CurrentMargin);
        }
        return nearest;
    }

    void CreateProductData(int id, int startIndex)
    {
        var template = productObjects[id];
        template.CurrentMargin = template.Margin;
        var product = FindEnded(id);
        if (product is null)
        {
            product = Product.Make(template, id, this, productRoot!.Transform);
            if (product is null)
                return;
            createdList.Add(product);
        }
        product.Start(new Vector3(Spread(createRange.X), Spread(createRange.Y), Spread(createRange.Z)), startIndex);
    }

    Product? FindEnded(int id)
    {
        foreach (var made in createdList)
            if (made.CurrentState == Product.State.End && made.ProductId == id)
                return made;
        return null;
    }

    static float Spread(float range) => (GlobalRandom.Value - 0.5f) * range;

    void OnArrivePath(Transform point, Product product)
    {
        foreach (var action in pathActionDataDict[point])
            action.OnArrived(product, this);
    }
}

using Engine.UI;

namespace Authoring.Screens;

/// <summary>The queue on its plank: what is made now stands larger than what waits.</summary>
static class WorkQueue
{
    /// <summary>As many as the highest level of any house offers.</summary>
    const int Places = 8;

    const float First = 148, Others = 86, Gap = 10;

    public static UICreateReserve Add(SceneObject parent, Place place, UICreateReserve.Box box)
    {
        var owner = parent.Surface("Queue", place, "sign").Owner;
        var queue = owner.Add<UICreateReserve>();
        queue.box = box;
        queue.createReserveItems = [.. Enumerable.Range(0, Places).Select(i => AddPlace(owner, i))];
        queue.countText = owner.Plate("Count", Place.At(0, 1, 28, 34, 200, 50), "", Style.WoodEdge);
        queue.openText = owner.Plate("Open", Place.At(0, 1, 238, 34, 260, 50), "");
        queue.timeSavingBtn = owner.Button("Hurry", Place.At(1, 1, -132, 92, 250, 104), Style.Calm, "いそぐ", Icons.Get("ruby"))
            .Calls(queue.OnClickTimeSaving);
        return queue;
    }

    static UICreateReserveItem AddPlace(SceneObject queue, int number)
    {
        var (size, left) = number == 0 ? (First, 36f) : (Others, 36 + First + 18 + (number - 1) * (Others + Gap));
        return Make(queue, $"Place{number + 1}", Place.At(0, 0.5f, left, number == 0 ? 6 : 2, size, size), isFirst: number == 0);
    }

    public static UICreateReserveItem Make(SceneObject parent, string name, Place place, bool isFirst)
    {
        var owner = parent.Box(name, place);
        var item = owner.Add<UICreateReserveItem>();
        (item.isFirst, item.rootTrans) = (isFirst, owner.RectTransform);
        item.unOpenIcon = owner.Surface("Closed", Place.Fill(), "well").Owner;
        item.unOpenIcon.Get<Image>()!.Color = new Color(1, 1, 1, 0.4f);
        item.unOpenIcon.Picture("Lock", Place.Center(0, 0, place.Size.X * 0.55f, place.Size.X * 0.55f), Icons.Get("lock"));
        var usable = item.usableRoot = owner.Box("Usable", Place.Fill());
        usable.Surface("Well", Place.Fill(), "well").TouchTarget = false;
        item.slotNumber = usable.Text(
            "Number", Place.Fill(), "", (Style.Number with { Size = isFirst ? 56 : 36 }).Centered(), Style.Faint.WithAlpha(0.5f));
        item.enableRoot = usable.Surface("Taken", Place.Fill(4, 4, 4, 4), "field").Owner;
        var ground = isFirst ? usable.Surface("Ground", Place.Fill(4, 4, 4, 4), "field") : null;
        item.createIconRoot = usable.Box(
            "IconPlace", Place.Center(0, isFirst ? 14 : 0, place.Size.X * 0.78f, place.Size.X * 0.78f)).RectTransform;
        item.createIcon = item.createIconRoot.Owner.Picture("Icon", Place.Fill(), null);
        item.createIcon.KeepAspect = true;
        item.collectableRoot = usable.Picture("Ready", Place.At(1, 0, 10, -10, 48, 48), Icons.Get("done")).Owner;
        if (ground is not null)
            AddStatus(item, usable, ground);
        return item;
    }

    static void AddStatus(UICreateReserveItem item, SceneObject usable, Image ground)
    {
        var status = usable.Box("Status", Place.Fill()).Add<UIAssignCreationStatus>();
        (status.target, status.bg) = (item, ground);
        status.timeRoot = status.Owner.Box("Timer", Place.Bottom(-14, 44, -8));
        status.remainTimeSlider = status.timeRoot.Gauge("Gauge", Place.Fill(), 0);
        status.remainTimeLabel = status.timeRoot.Text(
            "Time", Place.Fill(4, 0, 4, 4), "",
            (Style.Number with { Size = 27, RichText = true }).Centered().Outlined(Color.White, 5));
        status.clockObj = status.Owner.Picture("Clock", Place.At(1, 1, 14, -28, 48, 48), Icons.Get("clock")).Owner;
        status.creationConditionLabel = status.Owner.Plate("Finished", Place.At(0.5f, 0, 0, -14, 150, 44), "", Style.Go.Bottom);
        status.completeRoot = status.creationConditionLabel.Transform.Parent!.Owner;
    }

    /// <summary>Waits behind the sheet.</summary>
    public static UICreateReserve.Box AddBox(SceneObject holder)
    {
        var root = holder.Box("Box", Place.At(0, 1, 250, 150, 170, 170));
        return new UICreateReserve.Box
        {
            BoxRoot = root.RectTransform,
            OpenRoot = root.Picture("Open", Place.Fill(), Icons.Get("bag")).Owner,
            CloseRoot = root.Picture("Closed", Place.Fill(), Icons.Get("present")).Owner,
        };
    }
}

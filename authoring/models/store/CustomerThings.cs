/*
 * Registers what customers carry and pay with. Declare pairs each path with a function that builds
 * its template when it is called. These functions keep one order: draft a scene object named after
 * the path, add the component, fill the object with fired clay, and take the template last, when
 * everything hangs under the root. Fire does just that for plain things, while AddBag and
 * MakePuzzleTicket also create child objects and assign them to the component's fields.
 */
using Authoring.Clay;
using Engine.Rendering;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Stores;

/// <summary>What customers carry: bags for what they get, and what they pay with.</summary>
sealed class CustomerThings : IContent
{
    /// <summary>
    /// Registers the ticket and also names its root object, so both stay the same.
    /// </summary>
    const string PuzzleTicket = "facility/fct_902800_ticket";

    /// <summary>
    /// Both forms are modelled below the origin, where they are held. IsBasket picks the form; a
    /// basket takes no colour from Cloth.
    /// </summary>
    sealed record Bag(Color Cloth, bool IsBasket) : ClayModel
    {
        public override IEnumerable<Part> Parts() => [new("bag", IsBasket ? MakeBasket() : MakeBag()) { Triangles = 420, Cell = 0.014f }];

        /// <summary>It hangs from the hand.</summary>
        Shape[] MakeBag() =>
        [
            Egg(0, -0.2f, 0, 0.13f, 0.13f, 0.085f)
                .Cut(Egg(0, -0.06f, 0, 0.1f, 0.07f, 0.06f), 0.01f)
                .In(Cloth)
                .Paint(Bands(Vector3.UnitX, 0.09f, 0.02f), Palette.Cream, 0.01f),
            Ring(Vector3.Zero, 0.065f, 0.012f).In(Color.Hex("#B98354")).Placed(new(0, -0.065f, 0), new(90, 0, 0)),
        ];

        /// <summary>
        /// The handle is a ring of radius 0.12 around y = -0.13, so its top ends just below the
        /// origin, and the basket hangs from there down to -0.32.
        /// </summary>
        Shape[] MakeBasket() =>
        [
            Houses.Insides.Furniture.Basket(new(0, -0.32f, 0), 0.15f, 0.18f),
            Ring(Vector3.Zero, 0.12f, 0.014f).In(Color.Hex("#B98354")).Placed(new(0, -0.13f, 0), new(90, 0, 0)),
        ];
    }

    sealed record Wallet(Color Leather, Color Clasp) : ClayModel
    {
        public override IEnumerable<Part> Parts() =>
        [
            new("wallet", [
                Egg(0, -0.02f, 0.03f, 0.08f, 0.06f, 0.045f).In(Leather),
                Limb(new(-0.05f, 0.035f, 0.03f), new(0.05f, 0.035f, 0.03f), 0.012f).In(Clasp),
                Ball(0, 0.05f, 0.03f, 0.016f).In(Clasp),
            ])
            {
                Triangles = 260, Cell = 0.012f,
            },
        ];
    }

    /// <summary>A ticket for the ship, as thick as a biscuit.</summary>
    sealed record ShipTicket(Color Paper) : ClayModel
    {
        /// <summary>
        /// Stripes and ball add no clay, they only colour the paper they reach. The ball lies close
        /// to the front face at z = 0.05 and so leaves a round patch on it.
        /// </summary>
        public override IEnumerable<Part> Parts() =>
        [
            new("ticket", [Block(0, 0.02f, 0.04f, 0.17f, 0.1f, 0.02f, 0.012f)
                .In(Paper)
                .Paint(Bands(Vector3.UnitX, 0.13f, 0.012f, 0.04f), Palette.Cream, 0.004f)
                .Paint(Ball(-0.02f, 0.02f, 0.055f, 0.028f), Palette.Sea, 0.006f)])
            {
                Triangles = 200, Cell = 0.012f,
            },
        ];
    }

    sealed record CardBack : ClayModel
    {
        /// <summary>
        /// The height of the card's middle. MakePuzzleTicket measures its pictures from here, so
        /// they move along with the clay.
        /// </summary>
        public const float Middle = 0.06f;

        /// <summary>
        /// With a depth of 0.02 around z = 0.04 the front face lies at 0.05; the ticket's sheets
        /// have to stay before that to be seen.
        /// </summary>
        public override IEnumerable<Part> Parts()
            => [new("back", [Block(0, Middle, 0.04f, 0.25f, 0.3f, 0.02f, 0.01f).In(Palette.Cream)]) { Triangles = 120, Cell = 0.016f }];
    }

    public void Declare(ContentList list)
    {
        AddBag(list, "facility/fct_obj_005", new Bag(Color.Hex("#7CCBC0"), false));
        AddBag(list, "chara/chr_20020_basket", new Bag(Palette.Wood, true));
        // Whatever one buys at a house is wrapped in paper, both while it works and while it rests.
        foreach (var path in (string[])["facility/fct_sale_000", "facility/fct_sale_001"])
            list.Add(path, () => Fire<HoldObject>(path, new Bag(Color.Hex("#F2CFA0"), false), out _));
        AddReward(list, "facility/fct_902800_wallet", new Wallet(Color.Hex("#E9776B"), Palette.Sun));
        AddReward(list, "chara/chr_20020_wallet", new Wallet(Color.Hex("#8A6BB8"), Palette.Sun));
        list.Add(PuzzleTicket, MakePuzzleTicket);
        AddReward(list, "facility/fct_902800_travelstone_01", new ShipTicket(Color.Hex("#8FC7E8")));
        AddReward(list, "facility/fct_902800_travelstone_02", new ShipTicket(Palette.Sun));
    }

    /// <summary>
    /// These things get their component with no fields set, so the root that Fire hands out isn't
    /// needed here.
    /// </summary>
    static void AddReward(ContentList list, string path, ClayModel clay)
        => list.Add(path, () => Fire<StoreOrderRewardObj>(path, clay, out _));

    /// <summary>A card that shows what it brings; its back is plain.</summary>
    static Template MakePuzzleTicket()
    {
        var root = SceneObject.Draft(ContentList.NameOf(PuzzleTicket));
        var ticket = root.Add<StoreOrderRewardObj>();
        Workshop.Fill(root.Transform, Kiln.Fire(new CardBack()));
        // The pictures of all grades are painted while the template is made and kept on the
        // component; the renderers below merely start with the normal one.
        ticket.spriteNormal = Card("normal");
        ticket.spriteSilver = Card("silver");
        ticket.spriteGold = Card("gold");
        ticket.spriteRainbow = Card("rainbow");
        ticket.spriteCombo = Card("combo");
        ticket.spriteAll = Card("all");
        // Comes after the sprites because it starts with one of them. Card, thing and badge lie at
        // z = 0.055, 0.058 and 0.061, each a little before the last, so that no two share a plane
        // and flicker.
        ticket.baseRenderer = Sheet("card", ticket.spriteNormal!, new(0, CardBack.Middle, 0.055f), new(0.13f, 0.16f));
        ticket.itemRenderer = Sheet("thing", ticket.spriteNormal!, new(0, CardBack.Middle + 0.03f, 0.058f), new(0.078f));
        (ticket.badgeCombo, ticket.badgeAll) = (Badge("warning"), Badge("puzzle"));
        ticket.badgeRenderer = Sheet("badge", ticket.badgeAll!, new(0, CardBack.Middle - 0.105f, 0.061f), new(0.045f));
        // The badge has its picture and place, but starts hidden until something activates its
        // object.
        ticket.badgeRenderer.Owner.SetActive(false);
        return Template.From(root);

        static Texture Card(string grade) => TicketCards.Paint(grade).Texture;
        static Texture Badge(string icon) => Icons.Paint(icon).Texture;

        // Adds a flat picture under the root. The name also goes into the names of the sheet and
        // its material, so each picture on the ticket needs its own.
        MeshRenderer Sheet(string name, Texture picture, Vector3 at, Vector2 size)
        {
            var sheet = Workshop.Add(
                name, Sheets.Make($"customer_ticket_{name}", (size.X, size.Y, 0)),
                Workshop.Printed($"mat_customer_ticket_{name}", picture, clear: true), root.Transform, far: false);
            // Relative to the root, under which the sheet has just been added.
            sheet.Transform.LocalPosition = at;
            return sheet;
        }
    }

    /// <summary>
    /// Does by hand what Fire does, because the bag's component needs its fields filled: a target
    /// at the opening, and holders for one thing or for several.
    /// </summary>
    static void AddBag(ContentList list, string path, ClayModel clay) => list.Add(path, () =>
    {
        var root = SceneObject.Draft(ContentList.NameOf(path));
        var bag = root.Add<StoreBagHoldObject>();
        Workshop.Fill(root.Transform, Kiln.Fire(clay));
        bag.constraintTarget = Point("opening", root.Transform, new(0, -0.08f, 0));
        // Both holders hang under this object, so moving or hiding it affects the single thing and
        // the group alike.
        bag.itemRoot = new SceneObject("items", root.Transform);
        bag.itemMultiRoot = new SceneObject("several", bag.itemRoot.Transform);
        // Index numbers the three places from zero, which names the pictures thing 0 to thing 2.
        // They are smaller than the single one, 0.13 against 0.19, to fit side by side.
        foreach (var (i, place) in ((Vector3[])[new(-0.06f, 0.02f, 0.02f), new(0.06f, 0.03f, 0.02f), new(0, 0.07f, -0.02f)]).Index())
            Picture($"thing {i}", bag.itemMultiRoot.Transform, place, 0.13f);
        bag.itemSingleRoot = new SceneObject("single", bag.itemRoot.Transform);
        Picture("thing", bag.itemSingleRoot.Transform, new(0, 0.05f, 0), 0.19f);
        return Template.From(root);
    });

    /// <summary>
    /// The position is set after the parent is given, so it counts from the parent and not from the
    /// world.
    /// </summary>
    static Transform Point(string name, Transform parent, Vector3 at)
    {
        var point = new SceneObject(name, parent).Transform;
        point.LocalPosition = at;
        return point;
    }

    /// <summary>
    /// Sets only the size and the billboard; the renderer gets no sprite here.
    /// </summary>
    static void Picture(string name, Transform parent, Vector3 at, float size)
    {
        var picture = Point(name, parent, at).Owner;
        picture.Add<Billboard>();
        picture.Add<SpriteRenderer>().Size = new Vector2(size);
    }

    /// <summary>
    /// T decides which component the game finds on the root; new() lets it be created without
    /// arguments. The root is handed out as well, for a caller that wants to set fields on it.
    /// </summary>
    static Template Fire<T>(string path, ClayModel clay, out SceneObject root) where T : Component, new()
    {
        root = SceneObject.Draft(ContentList.NameOf(path));
        root.Add<T>();
        Workshop.Fill(root.Transform, Kiln.Fire(clay));
        return Template.From(root);
    }
}

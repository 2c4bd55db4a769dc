/*
 * Fills instance records for a system's living particles as one camera view sees them. The
 * constructor takes the camera's axes and place from the view matrix, and the tables, cloud and
 * scale from the system, whose emitter and cloud must be set by then. WriteSprites then writes
 * flat quads, after any ribbons, while WriteSolids writes whole bodies; both copy the model into
 * each record before they overwrite its rows and values. The sort buffers are static, so all
 * writers share them.
 */
using System.Numerics;
using Engine.Rendering;

namespace Engine.Particles;

/// <summary>Turns particles into what the shader reads, as one view sees them.</summary>
ref struct ParticleWriter
{
    static readonly Vector4 Whole = new(1, 1, 0, 0);
    /// <summary>
    /// Scratch for SortByDistance, kept between calls so that a sort seldom allocates. Only the
    /// first living.Length entries count, and only until the next sort.
    /// </summary>
    static int[] order = [];
    static float[] distances = [];

    readonly Emitter emitter;
    readonly EmitterTables tables;
    readonly ParticleCloud cloud;
    readonly Instance model;
    readonly Matrix4x4 space;
    readonly float scale, glow;
    readonly bool isFlat;
    readonly Vector3 eye, right, up, ahead;

    public ParticleWriter(ParticleSystem system, in CameraView view, in Instance model)
    {
        emitter = system.Emitter!;
        cloud = system.Cloud!;
        space = system.Space;
        scale = system.Scale;
        (tables, this.model) = (emitter.Tables, model);
        // The share of its alpha that a colour keeps in W: none for Add, 0.45 for Soft, all
        // otherwise.
        glow = emitter.Blend switch { ParticleBlend.Add => 0, ParticleBlend.Soft => 0.45f, _ => 1 };
        var v = view.View;
        (right, up, ahead) = (new Vector3(v.M11, v.M21, v.M31), new Vector3(v.M12, v.M22, v.M32), new Vector3(v.M13, v.M23, v.M33));
        eye = -(right * v.M41 + up * v.M42 + ahead * v.M43);
        // Without perspective everything is seen along the same line.
        isFlat = new Vector3(view.ViewProjection.M14, view.ViewProjection.M24, view.ViewProjection.M34) == default;
    }

    public readonly void WriteSprites(Span<Instance> to, Vector4? area)
    {
        var living = cloud.Living;
        // Each particle owns a fixed run of Ribbons.Corners records, so the span must also have
        // room for these: 3 particles need 30 pieces and then 3 sprites.
        if (cloud.Ribbons is not null)
        {
            for (var i = 0; i < living.Length; i++)
                WriteRibbon(living[i], to.Slice(i * Ribbons.Corners, Ribbons.Corners));
            to = to[(living.Length * Ribbons.Corners)..];
        }
        if (emitter.Order == ParticleOrder.FarthestFirst)
            SortByDistance(living);
        for (var i = 0; i < living.Length; i++)
        {
            var next = emitter.Order switch
            {
                ParticleOrder.OldestFirst => i,
                ParticleOrder.NewestFirst => living.Length - 1 - i,
                _ => order[i],
            };
            WriteSprite(living[next], area, ref to[i]);
        }
    }

    readonly void SortByDistance(ReadOnlySpan<Particle> living)
    {
        if (order.Length < living.Length)
            (order, distances) = (new int[living.Length * 2], new float[living.Length * 2]);
        // Depth is negated because Array.Sort puts small keys first: depths 2 and 9 become -2 and
        // -9, so the one at 9 leads. The eye's own depth would shift all keys alike and is left
        // out.
        for (var i = 0; i < living.Length; i++)
            (order[i], distances[i]) = (i, -Vector3.Dot(Vector3.Transform(living[i].Place, space), ahead));
        Array.Sort(distances, order, 0, living.Length);
    }

    readonly void WriteSprite(in Particle particle, Vector4? area, ref Instance to)
    {
        var moment = particle.Moment;
        var size = particle.Size * tables.Size[moment] * scale;
        var (along, across, light) = Turn(particle);
        var (extent, pivot, frame) = Frame(particle, area);
        (along, across) = (along * (size * extent.X), across * (size * extent.Y));
        var corner = Vector3.Transform(particle.Place, space) - along * pivot.X - across * pivot.Y;
        Nearer(ref corner, ref along, ref across);
        to = model;
        // The W parts hold the side at the quad's other end. Here it equals the one in Row2;
        // WritePiece passes two different sides, so that a ribbon can taper.
        to.Row0 = new Vector4(corner, across.X);
        to.Row1 = new Vector4(corner + along, across.Y);
        to.Row2 = new Vector4(across, across.Z);
        to.Value0 = to.Value2 = ColorOf(particle, moment, light, 1);
        to.Value1 = frame;
    }

    readonly Vector4 ColorOf(in Particle particle, int moment, float light, float alpha)
    {
        var color = particle.Color * tables.Color(moment) * model.Value0;
        color.W *= alpha;
        // Colour is multiplied by alpha and light, W by glow: white at alpha 0.5 with Soft and
        // full light gives 0.5, 0.5, 0.5 and 0.225.
        return new Vector4(new Vector3(color.X, color.Y, color.Z) * (color.W * light), color.W * glow);
    }

    /// <summary>The sprite's directions, and how much light falls on it.</summary>
    readonly (Vector3 Along, Vector3 Across, float Light) Turn(in Particle particle)
    {
        switch (emitter.Facing)
        {
            case Facing.Flight:
                return Fly(particle);
            case Facing.Tumbling:
                var turn = Quaternion.CreateFromAxisAngle(particle.Axis, particle.Angle);
                var (x, y) = (Vector3.Transform(Vector3.UnitX, turn), Vector3.Transform(Vector3.UnitY, turn));
                // Paper catches the light when it lies flat.
                return (x, y, 0.88f + 0.12f * Math.Abs(Vector3.Cross(x, y).Y));
            case Facing.Ground:
                return Roll(Vector3.UnitX, Vector3.UnitZ, particle.Angle);
            case Facing.Object:
                // Brought back to length one, since WriteSprite applies the scale itself and it
                // would otherwise count twice.
                return Roll(
                    Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitX, space)),
                    Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitY, space)), particle.Angle);
            default:
                return Roll(right, up, particle.Angle);
        }
    }

    static (Vector3, Vector3, float) Roll(Vector3 x, Vector3 y, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return (x * cos + y * sin, y * cos - x * sin, 1);
    }

    readonly (Vector3, Vector3, float) Fly(in Particle particle)
    {
        var velocity = Vector3.TransformNormal(particle.Velocity, space);
        // Only motion across the view counts. A particle flying straight along it has almost none,
        // and takes the camera's axes to avoid a division by zero.
        var seen = velocity - ahead * Vector3.Dot(velocity, ahead);
        var speed = seen.Length();
        if (speed < 1e-5f)
            return (right, up, 1);
        var way = seen / speed;
        // The velocity went through space and carries its scale, which the division takes out
        // again. With Stretch 0.1, scale 2 and a seen speed of 10, the sprite is 1 + 0.1 * 10 / 2
        // = 1.5 times as long.
        return (Vector3.Cross(way, ahead), way * (1 + emitter.Stretch * speed / Math.Max(scale, 1e-6f)), 1);
    }

    readonly (Vector2 Extent, Vector2 Pivot, Vector4 Area) Frame(in Particle particle, Vector4? area)
    {
        var half = new Vector2(0.5f);
        if (area is { } whole)
            return (Vector2.One, half, whole);
        var sprites = emitter.Sprites;
        if (sprites.Length == 0)
            return (Vector2.One, half, Whole);
        var at = emitter.Frames == FrameRule.OverLife ? particle.Age / particle.Life : particle.Luck;
        // The cap keeps a value of 1 inside the array: of 4 sprites, 0.5 picks index 2, and 1
        // picks 3 instead of 4.
        var sprite = sprites[Math.Min((int)(at * sprites.Length), sprites.Length - 1)];
        var (texture, place) = (new Vector2(sprite.Texture.Width, sprite.Texture.Height), sprite.Area);
        // The longer side counts as 1, so a 64 by 32 area gives 1 by 0.5, and the particle's size
        // sets the longer side.
        return (
            place.Size / Math.Max(place.Width, place.Height), sprite.Pivot,
            new Vector4(place.Size / texture, place.X / texture.X, place.Y / texture.Y));
    }

    /// <summary>Closer to the camera and smaller by as much: it covers the same pixels, in front of more.</summary>
    readonly void Nearer(ref Vector3 corner, ref Vector3 along, ref Vector3 across)
    {
        if (emitter.Nearer == 0 || isFlat)
            return;
        var way = corner - eye;
        // At most nine tenths of the way is taken, so the corner never reaches the eye. With
        // Nearer 1, scale 1 and a distance of 4, part is 0.75.
        var part = 1 - Math.Min(0.9f, emitter.Nearer * scale / Math.Max(way.Length(), 0.01f));
        (corner, along, across) = (eye + way * part, along * part, across * part);
    }

    readonly void WriteRibbon(in Particle particle, Span<Instance> to)
    {
        Span<Vector3> points = stackalloc Vector3[Ribbons.Corners + 1];
        var count = cloud.Ribbons!.Read(particle, Vector3.Transform(particle.Place, space), points);
        var (moment, ribbon) = (particle.Moment, emitter.Ribbon);
        var width = particle.Size * tables.Size[moment] * scale * ribbon.Width;
        var (last, lastColor) = (default(Vector3), default(Vector4));
        for (var i = 0; i < count; i++)
        {
            // Falls from 1 at the particle to 0 at the last corner of a full ribbon, and thins
            // both width and alpha: at i = 5 both are halved.
            var left = 1 - i / (float)Ribbons.Corners;
            var way = points[Math.Max(i - 1, 0)] - points[Math.Min(i + 1, count - 1)];
            var side = Vector3.Cross(way, isFlat ? ahead : points[i] - eye);
            // Where the way has no length or runs along the view, the cross product gives no
            // usable side, so the previous one serves again; at the first point that is zero.
            side = side.LengthSquared() < 1e-12f ? last : Vector3.Normalize(side) * (width * left);
            var color = ColorOf(particle, moment, 1, ribbon.Alpha * left);
            if (i > 0)
                WritePiece(points[i - 1], last, lastColor, points[i], side, color, ref to[i - 1]);
            (last, lastColor) = (side, color);
        }
        // So many points make one piece fewer. The rest of the run is cleared, or a young particle
        // with few notes would leave old records in it.
        to[Math.Max(0, count - 1)..].Clear();
    }

    readonly void WritePiece(
        Vector3 from, Vector3 sideFrom, Vector4 colorFrom, Vector3 till, Vector3 sideTill, Vector4 colorTill, ref Instance to)
    {
        to = model;
        to.Row0 = new Vector4(from - sideFrom / 2, sideTill.X);
        to.Row1 = new Vector4(till - sideTill / 2, sideTill.Y);
        to.Row2 = new Vector4(sideFrom, sideTill.Z);
        (to.Value0, to.Value1, to.Value2) = (colorFrom, SolidArea(), colorTill);
    }

    /// <summary>The very middle of the first sprite, where it has its plain colour.</summary>
    readonly Vector4 SolidArea()
    {
        if (emitter.Sprites is not [var sprite, ..])
            return Whole;
        var middle = sprite.Area.Center / new Vector2(sprite.Texture.Width, sprite.Texture.Height);
        // An area of no size, so that the whole ribbon reads one spot of the texture.
        return new Vector4(0, 0, middle.X, middle.Y);
    }

    public readonly void WriteSolids(Span<Instance> to)
    {
        var living = cloud.Living;
        for (var i = 0; i < living.Length; i++)
        {
            ref readonly var particle = ref living[i];
            var moment = particle.Moment;
            var place = TurnSolid(particle) * (particle.Size * tables.Size[moment] * scale);
            // The multiplication scaled M44 too, and a plain placement needs it to be 1.
            place.M44 = 1;
            place.Translation = Vector3.Transform(particle.Place, space);
            to[i] = model;
            (to[i].Row0, to[i].Row1, to[i].Row2) = Instance.RowsOf(place);
            to[i].Value0 = particle.Color * tables.Color(moment) * model.Value0;
        }
        to[living.Length..].Clear();
    }

    /// <summary>Things turn as sprites do; those on the ground stand upright there.</summary>
    readonly Matrix4x4 TurnSolid(in Particle particle)
    {
        if (emitter.Facing == Facing.Ground)
            return Matrix4x4.CreateRotationY(particle.Angle);
        var (x, y, _) = Turn(particle);
        var z = Vector3.Cross(x, y);
        return new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1);
    }
}

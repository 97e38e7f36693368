/*
 * Builds and draws one curve of a branching arc and holds up to two child forks that carry it on.
 * On the root, the bolt sets source and target, then calls SetPath, sets Width and DrawPortion,
 * and calls refresh_child_forks and refresh_fork_lines in that order, because each step reads what
 * the earlier ones set. refresh_child_forks cuts the curve at fork_t, lets fork_0 share its path
 * and seed, bends a new path for fork_1, and recurses. CurvedPoint adds the noise, and Subdivide
 * samples it into the points of the ribbons.
 */
using OrvikClient.Helpers;

namespace OrvikClient.Fx;

/// <summary>
/// A piece of a bolt: a smooth curve shaken by noise, drawn up to the place where it branches. From there one child goes on along the same curve,
/// and the other one leaves it.
/// </summary>
internal sealed class lightning_fork
{
    private const int CurveSteps = 64;
    private const int FewestLevels = 4;
    private const float ThinnestWidth = 0.1f;

    /// <summary>How much of a distance the eye sees: what is near would else hide what it aims at.</summary>
    private const float Narrowing = 0.82f;

    /// <summary>From the eye; an arc that ends nearer is thinner, too.</summary>
    private const float FullWidthDistance = 9;

    private readonly lightning_bolt bolt;
    private readonly LineRenderer[] ribbons;
    private readonly composite_bezier ownPath = new(CurveSteps);
    /// <summary>
    /// Scratch curve for SetPath. One cache step is enough, because only its point and direction
    /// are read, not its length.
    /// </summary>
    private readonly @bezier middle = new(1);
    private readonly List<Vector3> pointsList = [];

    /// <summary>
    /// Either ownPath or, after FollowOn, the parent's own object. SetPath goes back to ownPath
    /// before it writes, or it would bend the parent's curve.
    /// </summary>
    private composite_bezier path;
    private lightning_fork? fork_0;
    private lightning_fork? fork_1;
    private Collider? src_collision_obj;
    private Vector3 p0;
    private Vector3 v0;
    private SceneObject? target_obj;
    private Vector3 target_dir = Vector3.UnitX;
    private float target_length = 0.01f;
    private bool obstructed_direction;
    /// <summary>
    /// Smoothed difference between the middle without noise and the middle with it; both errors at
    /// zero mean that there is no history yet.
    /// </summary>
    private Vector3 p1_err;
    private Vector3 v1_err;
    /// <summary>
    /// Where this fork stops drawing and its children begin; 1 when it has none.
    /// </summary>
    private float fork_t = 1;
    private float start_t;
    private float draw_portion_t = 1;
    private int fork_depth;

    /// <summary>It lies on the way from the source to the target.</summary>
    private bool dominant_fork = true;

    /// <summary>A branch that ends at the target, too, for a while.</summary>
    private bool temporary_dominant_fork;

    public lightning_fork(lightning_bolt bolt)
    {
        this.bolt = bolt;
        path = ownPath;
        random_seed = Engine.Current.Luck.NextSingle() * 2048;
        var owner = new SceneObject("fork", bolt.Node) { Layer = Layers.TransparentFX };
        ribbons = [.. bolt.Colors.Select((color, i) =>
        {
            var ribbon = new SceneObject("ribbon", owner.Node) { Layer = Layers.TransparentFX }.AddComponent<LineRenderer>();
            (ribbon.StartColor, ribbon.EndColor, ribbon.Order, ribbon.CastsShadows) = (color, color, i, false);
            return ribbon;
        })];
    }

    public float random_seed { get; private set; }

    public float Width { get; set; }

    public float Length => path.Length;

    private float Speed => bolt.AnimationSpeed;

    /// <summary>
    /// The rest of the curve must be longer than MinBoltLength. The fork limit stops only new
    /// children: a fork that has some keeps them, or they would be dropped and taken again in turns
    /// at the limit.
    /// </summary>
    private bool IsForkable =>
        fork_depth < bolt.Quality.max_fork_depth && Width > 0 && bolt.MinBoltLength < path.Length - path.length(start_t)
        && (bolt.MayFork || fork_0 != null);

    public Vector3 target_center => target_obj.IsAlive() ? target_obj.Node.Position : p0 + target_dir * target_length;

    /// <param name="position">Where the arc starts.</param>
    /// <param name="direction">Where it leaves to.</param>
    /// <param name="from">What it comes from: it starts on the surface of that instead.</param>
    public void SetSource(Vector3 position, Vector3 direction, Collider? from) => (p0, v0, src_collision_obj) = (position, direction, from);

    public void set_target_obj(SceneObject? obj) => target_obj = obj;

    public void set_target_dir(Vector3 dir, float length)
    {
        // A living target object would win over the direction in get_endpoints, so it is cleared
        // here.
        target_obj = null;
        target_dir = dir == Vector3.Zero ? Vector3.UnitX : Vector3.Normalize(dir);
        target_length = length <= 0 ? 0.01f : length;
    }

    /// <summary>A direction of its own that changes all the time.</summary>
    public Vector3 Wander(float shift) => Vector3.Normalize(util.get_direction4(random_seed + shift, Speed));

    public float PlaceAt(float length) => path.find_t(length);

    public void DrawPortion(float t) => draw_portion_t = t;

    /// <summary>In pixels, straight from end to end.</summary>
    public float total_length_on_camera(Camera camera) =>
        Vector2.Distance(camera.WorldToScreen(path.point(0)).ToXY(), camera.WorldToScreen(path.point(1)).ToXY());

    /// <summary>The middle of what is drawn.</summary>
    public Vector3 fork_noisy_center() => CurvedPoint((start_t + draw_portion_t) / 2);

    /// <summary>Bends the curve anew. Its ends are where they must be, its middle follows them a moment later.</summary>
    public void SetPath()
    {
        (path, start_t) = (ownPath, 0);
        // The same ends without noise and then with it: the difference of the two middles is the
        // part that gets smoothed.
        var (cleanStart, cleanStartV, cleanEnd, cleanEndV) = get_endpoints(noisy: false);
        middle.set(cleanStart, cleanStartV, cleanEnd, cleanEndV);
        Vector3 center = middle.point(0.5f), tangent = middle.direction(0.5f);
        var (start, startV, end, endV) = get_endpoints(noisy: true);
        middle.set(start, startV, end, endV);
        Vector3 error = center - middle.point(0.5f), errorV = tangent - middle.direction(0.5f);
        bool isNew = p1_err == Vector3.Zero && v1_err == Vector3.Zero;
        float dt = Engine.Current.Frame.Delta;
        // With a clean middle at 10 and a noisy one at 12 the error is -2. A new fork takes it at
        // once and passes through 12; an older one moves there from its last error.
        p1_err = isNew ? error : util.exp_decay(p1_err, 0.001f, error, dt);
        v1_err = isNew ? errorV : util.exp_decay(v1_err, 0.001f, errorV, dt);
        // Each half runs over its own 0 to 1, which is half of the whole range, so the directions
        // are halved to keep the shape.
        path.set(start, startV / 2, center - p1_err, (tangent - v1_err) / 2, end, endV / 2);
    }

    public void refresh_child_forks()
    {
        create_child_forks();
        if (fork_0 == null || fork_1 == null)
            return;
        fork_0.FollowOn(this);
        fork_1.BranchOff(this);

        // Together they are as thick as what they come from.
        float together = MathF.Sqrt(fork_0.Width * fork_0.Width + fork_1.Width * fork_1.Width);
        // With Width 1, FollowOn gives 2 and a temporarily dominant branch 1.5, together 2.5;
        // scaled they are 0.8 and 0.6, whose squares add up to 1. This comes before the recursion,
        // as the children derive their own children's widths from it.
        fork_0.Width *= together <= 0 ? 0 : Width / together;
        fork_1.Width *= together <= 0 ? 0 : Width / together;
        fork_0.refresh_child_forks();
        fork_1.refresh_child_forks();
    }

    public void refresh_fork_lines(Camera camera)
    {
        pointsList.Clear();
        if (Width > 0 && draw_portion_t > start_t)
        {
            // Halving covers all the rest up to 1 and Subdivide leaves out what is not drawn, so
            // the halving places do not shift with draw_portion_t.
            Vector3 start = CurvedPoint(start_t), end = CurvedPoint(1);
            Subdivide(camera, start, end, camera.WorldToScreen(start).ToXY(), camera.WorldToScreen(end).ToXY(), start_t, 1 - start_t, 0);
        }

        var eye = camera.Node.Position;
        for (int i = 0; i < ribbons.Length; i++)
        {
            var ribbon = ribbons[i];
            // A line needs two points; with no width or nothing to draw the list is empty and the
            // ribbon goes off.
            ribbon.Enabled = pointsList.Count > 1;
            ribbon.Points.Clear();
            ribbon.Points.AddRange(pointsList);
            if (!ribbon.Enabled)
                continue;
            // Widths is read by the ribbon's index, so it needs at least as many entries as
            // Colors.
            float width = Width * bolt.Widths[i];
            (ribbon.StartWidth, ribbon.EndWidth) = (width * Nearness(pointsList[0], eye), width * Nearness(pointsList[^1], eye));
        }

        fork_0?.refresh_fork_lines(camera);
        fork_1?.refresh_fork_lines(camera);
    }

    /// <summary>Gives back everything that grows on it.</summary>
    public void Hide()
    {
        // The pool hides each dropped child in turn, which clears the whole subtree.
        DropChildren();
        foreach (var ribbon in ribbons)
            ribbon.Enabled = false;
    }

    private void create_child_forks()
    {
        bool isForkable = IsForkable;
        float start = path.length(start_t);
        // Branches after MinBoltLength, but at the latest halfway along the rest: on a length of
        // 10 from 0, a minimum of 3 gives 3 and one of 8 gives 5.
        fork_t = isForkable ? Math.Min(1, path.find_t(Math.Min(start + bolt.MinBoltLength, (start + path.Length) / 2))) : 1;
        // A growing arc gets its children only when the drawn part has reached the branching
        // place; until then it draws its own curve alone.
        if (!isForkable || fork_t > draw_portion_t)
        {
            DropChildren();
            fork_t = 1;
            return;
        }

        // Children are kept from frame to frame, so that the branch keeps its seed and smoothed
        // errors and does not jump.
        fork_0 ??= bolt.TakeFork();
        (fork_0.dominant_fork, fork_0.fork_depth) = (dominant_fork, fork_depth + (dominant_fork ? 0 : 1));
        // Staying on the dominant way costs no depth, so the main arc can branch repeatedly along
        // its length; other continuations and each branch use up one level.
        fork_1 ??= bolt.TakeFork();
        (fork_1.dominant_fork, fork_1.fork_depth) = (false, fork_depth + 1);
    }

    private void DropChildren()
    {
        foreach (var child in new[] { fork_0, fork_1 })
        {
            if (child != null)
                bolt.DropFork(child);
        }

        (fork_0, fork_1) = (null, null);
    }

    /// <summary>Goes on along the parent's curve.</summary>
    private void FollowOn(lightning_fork parent)
    {
        (random_seed, Width, path, start_t) = (parent.random_seed, parent.Width * 2, parent.path, parent.fork_t);
        (target_obj, target_dir, target_length, obstructed_direction) =
            (parent.target_obj, parent.target_dir, parent.target_length, parent.obstructed_direction);
        // Valid without rescaling, because the path is the parent's. The shared seed also gives
        // both the same noise at fork_t, so the pieces meet there.
        draw_portion_t = parent.draw_portion_t;
    }

    /// <summary>Leaves the parent's curve; the nearer the target, the more likely it gets there as well.</summary>
    private void BranchOff(lightning_fork parent)
    {
        float at = parent.fork_t, rest = parent.path.Length - parent.path.length(at), luck = Engine.Current.Luck.NextSingle();
        // Falls with the distance left: 1 at 0, about 0.37 at 4 and 0.007 at 20.
        float nearness = MathF.Exp(-0.25f * rest), dt = Engine.Current.Frame.Delta;
        // Needs a living target and a parent that heads there itself. The chances are per second,
        // scaled by dt: with 4 left, reaching the target begins at about 0.15 and ends at about
        // 0.63.
        if (!parent.target_obj.IsAlive() || !(parent.dominant_fork || parent.temporary_dominant_fork))
            temporary_dominant_fork = false;
        else if (temporary_dominant_fork ? luck < (1 - nearness) * dt : luck < 0.4f * nearness * dt)
            temporary_dominant_fork = !temporary_dominant_fork;
        var ahead = parent.path.direction(at);
        // Taken with the noise, so that the branch starts on the line as drawn.
        p0 = parent.CurvedPoint(at);
        if (temporary_dominant_fork)
        {
            set_target_obj(parent.target_obj);
            v0 = Stray(ahead * (1 - at), 200);
            Width = parent.Width * 1.5f;
        }
        else
        {
            var way = Stray(ahead, 100);
            float k = Vector3.Dot(way, Vector3.Normalize(ahead)) + 1.5f * bolt.Spread;
            // Without spread or noise k is 1 and the branch is half as long as the rest. Should
            // the noise bring this to 0 or below, set_target_dir lifts it to 0.01.
            float length = rest * k * 0.5f * (1 + MathF.Sqrt(rest) * util.get_noise4(random_seed + 600, Speed * 0.1f) * 0.5f);
            Width = k * parent.Width;
            // The length of a direction shapes the curve, so the parent's is scaled to the size of
            // the branch.
            v0 = ahead * ((1 - at) * length / (parent.path.Length - parent.path.length(parent.start_t)));
            set_target_dir(way, length);
        }

        // Must follow the settings of p0, v0 and target, which it reads.
        SetPath();
        // From the parent's t to the branch's own 0 to 1: branching at 0.5 with 0.75 drawn gives
        // 0.5. At 1 there is nothing left to divide by.
        draw_portion_t = at < 1 ? (parent.draw_portion_t - at) / (1 - at) : 0;
    }

    /// <summary>
    /// Spread 0 keeps the heading and 1 replaces it by the wandering one.
    /// </summary>
    private Vector3 Stray(Vector3 v, float shift) =>
        Vector3.Normalize(Vector3.Lerp(Vector3.Normalize(v), Wander(shift + 33), bolt.Spread));

    /// <summary>
    /// The end is the target object if it lives, else the first hit along target_dir, else the free
    /// end at target_length.
    /// </summary>
    private (Vector3 Start, Vector3 StartV, Vector3 End, Vector3 EndV) get_endpoints(bool noisy)
    {
        var (start, startV) = (p0, v0);
        if (src_collision_obj.IsAlive())
        {
            (start, var inwards) = obj_surface_point(p0, src_collision_obj, target_center, noisy, 500);
            // The arc leaves its source, so the inward direction is turned round.
            startV = -inwards;
        }

        if (target_obj.IsAlive())
        {
            var (place, inwards) = obj_surface_point(target_obj.Node.Position, target_obj.GetComponent<Collider>(), p0, noisy, 0);
            return (start, startV, place, inwards);
        }

        obstructed_direction = Engine.Current.Physics.Raycast(new Ray(p0, target_dir), out var hit, target_length, bolt.TargetLayers);
        if (obstructed_direction)
            return (start, startV, hit.Point, -hit.Normal * hit.Distance);
        // Noise turns only the direction of arrival here; the free end itself stays in place.
        var bend = noisy ? util.get_direction4(random_seed + 300, Speed) * (2 * MathF.Sqrt(target_length)) : Vector3.Zero;
        return (start, startV, p0 + target_dir * target_length, Vector3.Normalize(target_dir + bend) * target_length);
    }

    /// <summary>Where the arc meets an object: on its surface, straight inwards, or in its middle when it has no collider.</summary>
    private (Vector3 Place, Vector3 Inwards) obj_surface_point(Vector3 center, Collider? collider, Vector3 from, bool noisy, float shift)
    {
        float dist = Vector3.Distance(from, center);
        var dir = dist > 0 ? (from - center) / dist : Vector3.Zero;
        if (collider == null)
            return (center, -dir);
        if (noisy)
            dir = Vector3.Normalize(dir + 2 * util.get_direction4(random_seed + shift, Speed));
        // The ray starts a whole bounds diagonal away and runs back to the center, so it comes
        // from outside; a miss falls back to the center.
        float outside = collider.Bounds.Size.Length();
        return collider.Raycast(new Ray(center + dir * outside, -dir), outside, out var hit) ? (hit.Point, -hit.Normal * dist) : (center, -dir);
    }

    /// <summary>The curve at a place, moved sideways by the noise: not at all at its ends, most in its middle.</summary>
    private Vector3 CurvedPoint(float t)
    {
        float total = path.Length;
        var place = path.point(t);
        if (total == 0)
            return place;
        // b goes from 1 to -1, so 1 - b^6 is 0 at both ends, 1 in the middle and still 0.98 at a
        // quarter. The swing grows with the root of the length: about 3.9 at 100.
        float s = path.length(t), b = 1 - 2 * s / total, most = 0.4f * (MathF.Sqrt(total + 0.0625f) - 0.25f) * (1 - MathF.Pow(b, 6));
        float x = util.get_noise3(0.4f * s + random_seed + 1000, Speed) * most, y = util.get_noise3(0.4f * s + random_seed, Speed) * most;
        var dir = Vector3.Normalize(path.direction(t));
        // Two directions across the curve, square to each other, so the noise does not push points
        // along it.
        var side1 = Vector3.Normalize(Vector3.Cross(dir, bolt.Node.Up));
        var side2 = Vector3.Cross(side1, dir);
        return place + (side1 * x + side2 * y) * (bolt.ForkScale * Nearness(place, bolt.CameraMain!.Node.Position));
    }

    /// <summary>
    /// A place 4.5 from the eye, on an arc that ends within 9, gets about 0.57.
    /// </summary>
    private float Nearness(Vector3 place, Vector3 eye) =>
        Math.Min(1, MathF.Pow(Vector3.Distance(place, eye) / Math.Max(FullWidthDistance, Vector3.Distance(path.point(1), eye)), Narrowing));

    /// <summary>Adds the points of a stretch: halves it as long as one sees it.</summary>
    private void Subdivide(Camera camera, Vector3 from, Vector3 to, Vector2 fromSeen, Vector2 toSeen, float t, float span, int depth)
    {
        if (fork_t < t || t >= draw_portion_t)
            return;
        // Squared, to compare with squared distances. With 50 pixels and Width 0.2 the limit is 10
        // pixels; widths below 0.1 count as 0.1, which bounds the halving.
        float shortest = bolt.Quality.min_segment_apparent_size * Math.Max(Width, ThinnestWidth), limit = shortest * shortest;
        float seen = Vector2.DistanceSquared(fromSeen, toSeen);
        depth++;
        // The first three levels always halve, so a long arc is not judged by its ends alone. Then
        // it stops when short on screen, too deep, or with both ends off the screen.
        if (depth >= FewestLevels && (seen < limit || depth > bolt.Quality.max_segment_level || !(IsVisible(camera, fromSeen) || IsVisible(camera, toSeen))))
        {
            // Later stretches add only their end, because their start is the point before.
            if (pointsList.Count == 0)
                pointsList.Add(from);
            pointsList.Add(t + span > fork_t ? CurvedPoint(fork_t) : to);
            return;
        }

        var half = CurvedPoint(t + span / 2);
        // At eight times the shortest length or more the middle is really projected; below that
        // the mean of the ends will do.
        var halfSeen = seen >= 64 * limit ? camera.WorldToScreen(half).ToXY() : (fromSeen + toSeen) / 2;
        // The nearer half goes first, which keeps pointsList in order from the source.
        Subdivide(camera, from, half, fromSeen, halfSeen, t, span / 2, depth);
        Subdivide(camera, half, to, halfSeen, toSeen, t + span / 2, span / 2, depth);
    }

    private static bool IsVisible(Camera camera, Vector2 seen) =>
        seen is { X: > 0, Y: > 0 } && seen.X < camera.PixelSize.X && seen.Y < camera.PixelSize.Y;
}

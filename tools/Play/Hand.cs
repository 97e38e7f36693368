using OrvikClient.App;
using OrvikClient.Catching;
using OrvikClient.Helpers;

namespace Play;

/// <summary>
/// An ordinary player's hand in a catch, with the mouse. It follows what the eye saw a moment ago, a little beside it, takes its time for the
/// buttons, and does not care for everything.
/// </summary>
public sealed class Hand
{
    /// <summary>From the middle of the screen to a button, and as long back.</summary>
    private const float WaySeconds = 0.3f;

    /// <summary>How long the eye watches a movement to know where it leads, and how much of that the hand dares to follow.</summary>
    private const float WatchSeconds = 0.15f;
    private const float Foresight = 0.75f;

    /// <summary>Shares of the way that it makes up for in a second, and its greatest speed in pixels.</summary>
    private const float Eagerness = 6;
    private const float Fastest = 700;

    /// <summary>Pixels beside what it aims at, at most, and for how long.</summary>
    private const float Slip = 10;
    private const float SlipSeconds = 0.4f;

    /// <summary>Shares of weak points and attacks that the player does something about.</summary>
    private const float HeededWeakPoints = 0.65f;
    private const float HeededAttacks = 0.8f;

    /// <summary>Before a bomb, more or less.</summary>
    private const float AimSeconds = 3;

    private static readonly RangeF ReactionSeconds = new(0.25f, 0.35f);

    /// <summary>Degrees that the camera turns for a pixel with the usual settings.</summary>
    private static readonly Vector2 DegreesPerPixel = new(0.234f, 0.12f);

    private readonly PlayedGame game;
    private readonly Random luck;
    private readonly float reaction;
    private readonly Queue<Look> looks = new();
    private readonly Event weakPoint = new(HeededWeakPoints);
    private readonly Event attack = new(HeededAttacks);
    private Vector2 place;
    private float speed;
    private Vector2 slip;
    private float slipsUntil;

    public Hand(PlayedGame game)
    {
        this.game = game;
        luck = new Random(game.Engine.Luck.Next());
        reaction = ReactionSeconds.GetRandom(luck);
    }

    private static CatchManager Catch => CatchManager.S;

    private float Now => game.Engine.Frame.Time;

    private static Vector2 AnglesPerPixel => ClientSettings.VertInversion.Value ? DegreesPerPixel * new Vector2(1, -1) : DegreesPerPixel;

    /// <summary>Plays until the catch is decided, something else holds, or so many seconds are over.</summary>
    public void Play(float seconds, Func<bool>? isOver = null)
    {
        game.Until(static () => CatchManager.S is not { CurrentStep: < CatchManager.StepType.Catch }, seconds);
        float end = Now + seconds;
        Press();
        while (CatchManager.S is { IsDecided: false } && Now < end && isOver?.Invoke() != true)
        {
            var plane = CatchTargetingPlane.S;
            weakPoint.Update(plane.HasTarget, Now, luck);
            attack.Update(Catch.RequiredHighliteEffect, Now, luck);
            if (attack.IsDue(Now - reaction))
                Tap(Find<CatchAttackButton>());
            else if (weakPoint.IsDue(Now - reaction) && plane.TargetElementsType != Catch.MagicType)
                Tap(Find<MagicButtonView>(x => x.magicType == plane.TargetElementsType));
            else
                Follow();
            game.PlayOn();
        }

        game.Engine.Input.ReportButton(0, false);
        game.Frame();
    }

    /// <summary>Aims at the creature for a while, throws a bomb and follows it with the eye until the bomb has gone off; true when it met.</summary>
    public bool ThrowBomb()
    {
        game.Until(static () => CatchManager.S is not { CurrentStep: < CatchManager.StepType.Catch }, AimSeconds * 10);
        Press();
        float end = Now + AimSeconds * (0.5f + luck.NextSingle());
        while (Now < end)
            FollowOn();
        int life = Catch.HpValue;
        game.Engine.Input.ReportButton(0, false);
        game.Pass(WaySeconds);
        Catch.DoMagicAbility();
        game.Pass(WaySeconds);
        Press();
        while (Catch is { IsDecided: false, HandIsAnimated: true })
            FollowOn();
        game.Engine.Input.ReportButton(0, false);
        game.Frame();
        return life - Catch.HpValue >= Catch.MagicAbility.Data.effectValue;

        void FollowOn()
        {
            Follow();
            game.Pass(PlayedGame.FrameSeconds);
        }
    }

    private static Vector2 AnglesOf(Vector3 way) =>
        new Vector2(MathF.Atan2(way.X, way.Z), MathF.Atan2(way.Y, way.ToXZ().Length())) * Rotation.ToDegrees;

    private T Find<T>(Func<T, bool>? isWanted = null)
        where T : Component => game.Engine.Scenes.FindAll<T>().First(x => isWanted?.Invoke(x) != false);

    private void Press()
    {
        looks.Clear();
        place = game.Engine.Screen.Size * new Vector2(0.3f, 0.25f);
        game.Engine.Input.ReportMouse(place);
        game.Frame();
        game.Engine.Input.ReportButton(0, true);
    }

    private void Tap(Component button)
    {
        game.Engine.Input.ReportButton(0, false);
        game.Pass(WaySeconds);
        if (Sight.PlaceOf(button.Owner) is { } point)
            game.Tap(point);
        game.Pass(WaySeconds);
        Press();
    }

    private void Follow()
    {
        var eye = Catch.MainCamera.Node.Position;
        var body = AnglesOf(Find<CatchableCreature>().TargetRef.Position - eye);
        var goal = weakPoint.IsHeeded && CatchTargetingPlane.S.TargetWorldPosition is { } point ? AnglesOf(point - eye) : body;
        looks.Enqueue(new Look(Now, body, goal));
        if (looks.Peek().Time > Now - reaction)
            return;
        var seen = looks.Dequeue();
        speed = float.Lerp(speed, (looks.Peek().Body.X - seen.Body.X) / PlayedGame.FrameSeconds, PlayedGame.FrameSeconds / WatchSeconds);
        if (Now >= slipsUntil)
        {
            slip = new Vector2(luck.NextSingle() * Slip, 0).Rotate(luck.NextSingle() * 360);
            slipsUntil = Now + SlipSeconds;
        }

        var ahead = new Vector2(speed * (reaction + 1 / Eagerness) * Foresight, 0);
        var way = ((seen.Goal + ahead - AnglesOf(CatchTargetingPlane.S.CrosshairRay.Direction)) / AnglesPerPixel + slip) * Eagerness;
        place += way * (Math.Min(1, Fastest / Math.Max(1, way.Length())) * PlayedGame.FrameSeconds);
        game.Engine.Input.ReportMouse(place);
    }

    private readonly record struct Look(float Time, Vector2 Body, Vector2 Goal);

    /// <summary>Something that begins and ends; the player decides each time whether to care.</summary>
    private sealed class Event(float share)
    {
        private float began;
        private bool isOn;

        public bool IsHeeded { get; private set; }

        public void Update(bool v, float now, Random luck)
        {
            if (v && !isOn)
                (began, IsHeeded) = (now, luck.NextSingle() < share);
            isOn = v;
            IsHeeded &= v;
        }

        public bool IsDue(float seen) => IsHeeded && began <= seen;
    }
}

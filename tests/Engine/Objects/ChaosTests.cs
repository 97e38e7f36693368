using SceneEngine;

namespace EngineTests.Objects;

/// <summary>Objects that switch, move, copy and destroy each other at random, also from within their callbacks.</summary>
public class ChaosTests
{
    [Fact]
    public void Every_component_lives_in_order_whatever_happens_around_it()
    {
        for (int seed = 0; seed < 60; seed++)
        {
            TestGame.Run(
                game =>
                {
                    var chaos = new Chaos(new Random(seed));
                    using (var stage = new TestStage(game))
                    {
                        for (int frame = 0; frame < 40; frame++)
                        {
                            chaos.Budget = 12;
                            chaos.Act();
                            stage.Frames(1);
                            chaos.Check();
                        }
                    }

                    Assert.All(chaos.All, x => Assert.True(x.State is State.New or State.Gone, $"{x.Owner.Name} was left {x.State}"));
                },
                seed);
        }
    }

    private enum State
    {
        New,
        Asleep,
        Awake,
        Gone,
    }

    private sealed class Chaos(Random random)
    {
        private int made;

        public List<Actor> All { get; } = [];

        /// <summary>Callbacks cause callbacks; somewhere it has to end.</summary>
        public int Budget { get; set; }

        public void Act()
        {
            if (Budget-- <= 0)
                return;
            var living = All.Where(x => x.IsAlive()).ToList();
            if (living.Count < 5 || random.Next(5) == 0)
            {
                var parent = living.Count > 0 && random.Next(2) == 0 ? living[random.Next(living.Count)].Node : null;
                new SceneObject($"{made++}", parent).AddComponent<Actor>().Join(this);
                return;
            }

            Actor one = living[random.Next(living.Count)], other = living[random.Next(living.Count)];
            switch (random.Next(7))
            {
                case 0:
                    one.Owner.Destroy();
                    break;
                case 1:
                    one.Destroy();
                    break;
                case 2:
                    one.Enabled = !one.Enabled;
                    break;
                case 3 or 4:
                    one.Owner.SetActive(!one.Owner.ActiveSelf);
                    break;
                case 5:
                    if (!IsBelow(other.Node, one.Node))
                        one.Node.SetParent(random.Next(4) == 0 ? null : other.Node, keepWorld: random.Next(2) == 0);
                    break;
                case 6 when living.Count < 40:
                    foreach (var copy in one.Owner.Instantiate(other.Node).GetComponentsInChildren<Actor>(includeInactive: true))
                        copy.Join(this);
                    break;
            }
        }

        public void Check() => Assert.All(All, x =>
        {
            bool isAwake = x.IsActive;
            Assert.True(isAwake == (x.State == State.Awake), $"{x.Owner.Name} is {x.State}, active: {isAwake}, destroyed: {x.IsDestroyed}");
            Assert.True(!x.IsDestroyed || x.State is State.New or State.Gone);
        });

        private static bool IsBelow(Node? node, Node above)
        {
            for (; node != null; node = node.Parent)
            {
                if (node == above)
                    return true;
            }

            return false;
        }
    }

    private sealed class Actor : Component
    {
        [NotCopied]
        private Chaos? chaos;

        [NotCopied]
        private bool hasStarted;

        [NotCopied]
        public State State { get; private set; }

        public void Join(Chaos value)
        {
            if (chaos != null)
                return;
            chaos = value;
            value.All.Add(this);
        }

        protected override void OnCreate() => Go(State.New, State.Asleep);

        protected override void OnEnable() => Go(State.Asleep, State.Awake);

        protected override void OnStart()
        {
            Assert.False(hasStarted);
            hasStarted = true;
            Go(State.Awake, State.Awake);
        }

        protected override void OnUpdate()
        {
            Assert.True(hasStarted);
            Go(State.Awake, State.Awake);
        }

        protected override void OnDisable() => Go(State.Awake, State.Asleep);

        protected override void OnDestroy() => Go(State.Asleep, State.Gone);

        private void Go(State from, State to)
        {
            Assert.Equal(from, State);
            State = to;
            chaos?.Act();
        }
    }
}

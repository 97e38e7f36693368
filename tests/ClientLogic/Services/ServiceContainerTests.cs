using OrvikClient.Logic;

namespace ClientLogicTests.Services;

public class ServiceContainerTests
{
    [Fact]
    public void A_class_gets_what_its_largest_known_constructor_and_its_marked_fields_want() => TestGame.Run(() =>
    {
        DependencyInjector.Register(x =>
        {
            x.Register<Engine, IEngine>();
            x.RegisterSingleInstance<Road, Road>();
            x.Register<Car, Car>();
        });
        var (one, other) = (DependencyInjector.Resolve<Car>(), DependencyInjector.Resolve<Car>());
        Assert.NotSame(one.Engine, other.Engine);
        Assert.Same(DependencyInjector.Resolve<Road>(), one.Road);
        Assert.Same(one.Road, other.Road);
        Assert.Null(one.Inherited);

        DependencyInjector.Register(x => x.RegisterSingleInstance<Road, Road>());
        Assert.NotSame(one.Road, DependencyInjector.Resolve<Road>());
        return Task.CompletedTask;
    });

    [Theory]
    [InlineData(typeof(IEngine), "Dependency injection for type *IEngine is not found!")]
    [InlineData(typeof(Hen), "Error creating service *Hen for *Hen: Error creating service *Hen for *Hen: Error creating service *Egg for *Egg: * Circular dependency found for type *Hen")]
    [InlineData(typeof(Snake), "* Circular dependency found for type *Snake")]
    [InlineData(typeof(Lock), "* No appropriate constructor found for *Lock")]
    [InlineData(typeof(Stone), "* Dependency field *Stone.Road must be not readonly!")]
    [InlineData(typeof(Trap), "* snapped")]
    public void What_can_t_be_made_says_why(Type type, string message)
    {
        var container = new ServiceContainer();
        container.Register<Hen, Hen>();
        container.Register<Egg, Egg>();
        container.Register<Snake, Snake>();
        container.Register<Lock, Lock>();
        container.Register<Stone, Stone>();
        container.RegisterSingleInstance<Trap, Trap>();
        for (int i = 0; i < 2; i++)
            Assert.Matches($"^{message.Replace("*", ".*", StringComparison.Ordinal)}$", Assert.Throws<InvalidOperationException>(() => container.GetInstance(type)).Message);
    }

    public interface IEngine;

    public sealed class Engine : IEngine;

    public sealed class Road;

    public class Vehicle
    {
        [Dependency]
        public Road? Inherited;
    }

    public sealed class Car(IEngine engine) : Vehicle
    {
        [Dependency]
        public Road? Road;

        public Car(IEngine engine, Hen driver)
            : this(engine) => throw new InvalidOperationException($"Nobody knows {driver}");

        public IEngine Engine => engine;
    }

    public sealed record Hen(Egg From);

    public sealed record Egg(Hen From);

    public sealed class Snake
    {
        [Dependency]
        public Snake? Tail;
    }

    public sealed record Lock(IEngine Key);

    public sealed class Stone
    {
        [Dependency]
        public readonly Road? Road;
    }

    public sealed class Trap
    {
        public Trap() => throw new ArgumentException("snapped");
    }
}

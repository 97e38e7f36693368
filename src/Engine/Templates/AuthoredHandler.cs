using System.Reflection;

namespace SceneEngine;

/// <summary>A method that a template hangs on an event or callback of a component; copies get it hung on anew.</summary>
internal sealed record AuthoredHandler(MemberInfo Member, Component Target, MethodInfo Method)
{
    public void HangOn(Component component)
    {
        switch (Member)
        {
            case EventInfo member:
                member.AddEventHandler(component, Method.CreateDelegate(member.EventHandlerType!, Target));
                break;
            case PropertyInfo member:
                member.SetValue(component, Delegate.Combine((Delegate?)member.GetValue(component), Method.CreateDelegate(member.PropertyType, Target)));
                break;
            case FieldInfo member:
                member.SetValue(component, Delegate.Combine((Delegate?)member.GetValue(component), Method.CreateDelegate(member.FieldType, Target)));
                break;
        }
    }
}

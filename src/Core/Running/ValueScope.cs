using System.Linq.Expressions;
using System.Reflection;

namespace LibCore;

/// <summary>Gives a property another value for the length of a scope.</summary>
public static class ValueScope
{
    public static ValueScopeContainer<TInstance, TValue> Push<TInstance, TValue>(
        TInstance instance, Expression<Func<TInstance, TValue>> propExpr, TValue newValue)
        where TInstance : class
    {
        var property = (PropertyInfo)((MemberExpression)propExpr.Body).Member;
        var scope = new ValueScopeContainer<TInstance, TValue>(instance, property);
        property.SetValue(instance, newValue);
        return scope;
    }
}

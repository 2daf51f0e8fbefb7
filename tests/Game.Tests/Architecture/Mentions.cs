using System.Reflection;
using System.Reflection.Emit;

namespace Dunetrekka.Game.Tests;

/// <summary>What compiled code mentions: the types and members that a type's signatures and instructions name.</summary>
static class Mentions
{
    public const BindingFlags All = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    static readonly Dictionary<int, OperandType> Operands = typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => code.Value & 0xffff, code => code.OperandType);

    /// <summary>The types and members that this type mentions, without those within it.</summary>
    public static HashSet<MemberInfo> Of(Type type)
    {
        HashSet<MemberInfo> found = [];
        AddType(type.BaseType);
        foreach (var member in type.GetMembers(All).Prepend(type)) AddAttributes(member.GetCustomAttributesData());
        foreach (var one in type.GetInterfaces()) AddType(one);
        foreach (var field in type.GetFields(All)) AddType(field.FieldType);
        foreach (var method in type.GetMethods(All).Concat<MethodBase>(type.GetConstructors(All)))
        {
            AddType((method as MethodInfo)?.ReturnType);
            foreach (var parameter in method.GetParameters())
            {
                AddType(parameter.ParameterType);
                AddAttributes(parameter.GetCustomAttributesData());
            }
            if (method.GetMethodBody() is not { } body) continue;
            foreach (var local in body.LocalVariables) AddType(local.LocalType);
            foreach (var token in Tokens(body.GetILAsByteArray()!))
                Add(type.Module.ResolveMember(token, type.GetGenericArguments(), method.IsGenericMethod ? method.GetGenericArguments() : null)!);
        }
        return found;

        void Add(MemberInfo member)
        {
            if (member is Type itself)
            {
                AddType(itself);
                return;
            }
            found.Add(member);
            AddType(member.DeclaringType);
            if (member is MethodInfo { IsGenericMethod: true } generic) foreach (var argument in generic.GetGenericArguments()) AddType(argument);
        }

        void AddAttributes(IEnumerable<CustomAttributeData> attributes)
        {
            foreach (var argument in attributes.SelectMany(attribute => attribute.ConstructorArguments)) AddType(argument.Value as Type);
        }

        void AddType(Type? named)
        {
            if (named == null) return;
            if (named.HasElementType) AddType(named.GetElementType());
            else if (!named.IsGenericParameter && found.Add(named) && named.IsGenericType) foreach (var argument in named.GetGenericArguments()) AddType(argument);
        }
    }

    /// <summary>The one that stands in a file of its own.</summary>
    public static Type Outermost(Type type)
    {
        if (type.IsGenericType) type = type.GetGenericTypeDefinition();
        return type.DeclaringType == null ? type : Outermost(type.DeclaringType);
    }

    static IEnumerable<int> Tokens(byte[] code)
    {
        for (var at = 0; at < code.Length;)
        {
            int value = code[at++];
            if (value == 0xfe) value = value << 8 | code[at++];
            var operand = Operands[value];
            if (operand is OperandType.InlineField or OperandType.InlineMethod or OperandType.InlineTok or OperandType.InlineType)
                yield return BitConverter.ToInt32(code, at);
            at += operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }
}

using System.Data.Common;
using System.Globalization;

namespace RuvAzor.Lobby;

/// <summary>A connection to the database. Statements are interpolated texts: what stands in braces goes along as a parameter, never as text.</summary>
internal sealed class Link(DbConnection connection) : IAsyncDisposable
{
    private readonly Dictionary<string, DbCommand> commands = [];
    private DbTransaction? transaction;

    /// <summary>Everything that the work changes becomes safe together, or nothing of it.</summary>
    public async Task TransactAsync(Func<Task> work)
    {
        await using var current = transaction = await connection.BeginTransactionAsync();
        try
        {
            await work();
            await current.CommitAsync();
        }
        finally
        {
            transaction = null;
        }
    }

    /// <summary>Returns how many rows it has changed.</summary>
    public Task<int> RunAsync(FormattableString sql) => Command(sql).ExecuteNonQueryAsync();

    public async Task<List<T>> ListAsync<T>(FormattableString sql, Func<DbDataReader, T> read)
    {
        var rows = new List<T>();
        await using var reader = await Command(sql).ExecuteReaderAsync();
        while (await reader.ReadAsync())
            rows.Add(read(reader));
        return rows;
    }

    /// <summary>The first row, or the default when there is none.</summary>
    public async Task<T?> FirstAsync<T>(FormattableString sql, Func<DbDataReader, T> read) => (await ListAsync(sql, read)).FirstOrDefault();

    public async ValueTask DisposeAsync()
    {
        foreach (var command in commands.Values)
            await command.DisposeAsync();
        await connection.DisposeAsync();
    }

    private DbCommand Command(FormattableString sql)
    {
        if (!commands.TryGetValue(sql.Format, out var command))
        {
            command = connection.CreateCommand();
            object[] names = [.. Enumerable.Range(0, sql.ArgumentCount).Select(x => $"@p{x}")];
            command.CommandText = string.Format(CultureInfo.InvariantCulture, sql.Format, names);
            foreach (string name in names)
            {
                var parameter = command.CreateParameter();
                parameter.ParameterName = name;
                command.Parameters.Add(parameter);
            }

            commands.Add(sql.Format, command);
        }

        command.Transaction = transaction;
        for (int i = 0; i < sql.ArgumentCount; i++)
            command.Parameters[i].Value = sql.GetArgument(i) ?? DBNull.Value;
        return command;
    }
}

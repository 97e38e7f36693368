using ContentTool;

return await Commands.RunAsync(args);

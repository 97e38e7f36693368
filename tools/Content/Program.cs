/*
 * Passes the arguments on and returns the result as exit code.
 */
using ContentTool;

return Commands.Run(args);

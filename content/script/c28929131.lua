-- Aeonward Wick, Hour of Candles
local s = GetID()

function s.initial_effect(c)
  aux.AddAeonward(c, {operation = function(_, p) Duel.Recover(p, 1500) end})
end

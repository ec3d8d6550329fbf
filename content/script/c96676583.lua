-- Quirlish Candle-End
local s, id = GetID()

function s.filter(c) return c:IsSetCard(0x1BF) and c:IsAbleToRemove() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, key = 1, category = CATEGORY_BANISH | CATEGORY_DRAW, draws = 2, possible = aux.Exists(s.filter, LOCATION_HAND),
    operation = function(_, p) if aux.BanishOwn(p, s.filter, LOCATION_HAND) then Duel.Draw(p, 2) end end,
  })
  aux.AddQuirlishReturn(c, 100, 1)
end

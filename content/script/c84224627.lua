-- Croakmire Toastmaster
local s = GetID()

function s.filter(m) return m:IsFaceup() and m:IsSetCard(0x218) end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.DetachCost(1)}, aux.Strengthens(s.filter, 1000, RESET_LEAVE)))
end

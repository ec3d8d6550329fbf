-- Bindweed Go-Between
local s = GetID()

function s.isHandshake(card) return card:IsSpell() and card:IsSetCard(0x1E0) end

function s.operation(e, p)
  aux.RunCopy(e, p)
  aux.Forbid(p, EFFECT_CANNOT_SPECIAL_SUMMON)
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    desc = 1, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON, cost = aux.PayLife(2000),
    target = aux.CopyTarget(s.isHandshake, LOCATION_DECK, 0, SELECT_TO_GRAVE, Duel.SendToGrave), operation = s.operation,
  })
end

-- Dirgewright Great Organ
local s, id = GetID()

function s.isMachine(m) return m:IsFaceup() and m:IsRace(RACE_MACHINE) end

function s.sound(e, p)
  local canSend = Duel.Has(nil, p, 0, LOCATION_ONFIELD)
  local canAttach = e:IsRelated(e:GetHandler()) and Duel.Has(s.isMachine, p, LOCATION_REMOVED)
  if canSend and (not canAttach or Duel.SelectOption(p, aux.Stringid(id, 1), aux.Stringid(id, 2)) == 1) then
    Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, nil, 0, LOCATION_ONFIELD))
  elseif canAttach then
    Duel.Attach(e:GetHandler(), Duel.Select(SELECT_XYZ_MATERIAL, p, s.isMachine, LOCATION_REMOVED, 0))
  end
end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 8, 2)
  aux.AddXyzOverlay(c, function(m) return m:IsType(TYPE_LINK) and m:IsXyzSetCard(0x11B) end, {count = 1, key = 2})
  c:EnableReviveLimit()
  local price = aux.DetachCost(1)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_REPLACES_DESTRUCTION, desc = TEXT_REPLACE_DESTRUCTION, condition = price.can, operation = price.act})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, count = 1, key = 1, category = CATEGORY_TO_GRAVE, operation = s.sound,
    possible = aux.OR(aux.Exists(nil, 0, LOCATION_ONFIELD), aux.Exists(s.isMachine, LOCATION_REMOVED)),
  })
end

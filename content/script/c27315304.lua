-- Wind That Knocks Three Times
local s = GetID()

function s.knock(_, p)
  local knocks = {}
  for _ = 1, 3 do
    for card in Duel.Select(SELECT_OPERATE, p, nil, 0, LOCATION_ONFIELD):Each() do knocks[card] = (knocks[card] or 0) + 1 end
  end
  for card in Duel.GetCards(p, 0, LOCATION_ONFIELD):Each() do
    if knocks[card] == 3 then
      Duel.Banish(card)
    elseif knocks[card] == 2 then
      Duel.SendToHand(card)
    elseif knocks[card] and card:IsFaceup() and card:IsLocation(LOCATION_MZONE) then
      aux.Change(card, EFFECT_ADD_ATTACK, -1000, RESET_LEAVE)
    end
  end
end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_SYNCHRO), category = CATEGORY_BANISH | CATEGORY_TO_HAND,
    possible = aux.Exists(nil, 0, LOCATION_ONFIELD), operation = s.knock,
  })
end
